using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>Gift box for a number of wins in a row, beside the step with that number. A tap shows its content.</summary>
public sealed class WinningStreakPrizeElement : Node
{
    /// <summary>Widths of the gift box on a leaf, and of the last gift box, which lies on a cloud.</summary>
    const float OnLeaf = 104, OnCloud = 150;

    readonly Picture mRays = new("ui/rays-day") { Width = 300, Floats = true };
    readonly Picture mSign_HasGetPrize = Picture("ui/check", Large);

    public WinningStreakPrizeElement(WinningStreakPrize prize, bool isLast)
    {
        (Prize, Floats) = (prize, true);
        mButtonBox = new($"streak/gift-{prize.BoxLook}") { Width = isLast ? OnCloud : OnLeaf };
        Add(mRays, mButtonBox, mSign_HasGetPrize);
    }

    public WinningStreakPrize Prize { get; }
    public Button mButtonBox { get; }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate(30));
        mButtonBox.Attach(new Floating(far: 4));
    }

    protected override void OnHidden()
    {
        KillTweens();
        Scale = Vector2.One;
    }

    /// <param name="isNext">True for the next gift that the player can win. It has rays behind it.</param>
    public void Refresh(bool hasGetPrize, bool isNext = false) =>
        (mButtonBox.Active, mSign_HasGetPrize.Active, mRays.Active) = (!hasGetPrize, hasGetPrize, isNext);

    /// <summary>Animates the opening of the gift.</summary>
    public void Open(Space overlay) => new Sequence(this)
        .Append(ScaleTo(.85f, .08f)).Append(ScaleTo(1.35f, .2f).Ease(Ease.OutCubic))
        .Call(() =>
        {
            overlay.Celebrate(this, "sound_turn_table_result");
            Refresh(hasGetPrize: true);
        })
        .Append(ScaleTo(1, .3f).Ease(Ease.OutBack));
}

using System.Numerics;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Events;

/// <summary>The player on the way up, with the number of wins in a row. Climbs with joy, and falls with pain.</summary>
public sealed class WinningStreakAin : Node
{
    const float Lying = 15, HopPerSpeed = .05f;

    readonly Picture mRays = new("ui/rays") { Width = 320, Floats = true };
    readonly Friend mImageIcon = new("friend/cup", width: 136, head: .86f) { Height = 190 };
    readonly Badge mTextProgress = Badge(Red);
    /// <summary>The first one leans, the second one bounces.</summary>
    readonly Node mGroup_1 = new(), mGroup_2 = new();

    public WinningStreakAin()
    {
                Add(mRays, mGroup_1.With(mGroup_2.With(mImageIcon, mTextProgress.At(Bottom, over: 4))));
    }

    protected override void OnCreated()
    {
        mRays.Attach(new LightSelfRotate());
        mImageIcon.Attach(new Hopping());
    }

    protected override void OnShown() => mImageIcon.ShowPlayer();

    protected override void OnHidden()
    {
        mGroup_1.KillTweens();
        mGroup_2.KillTweens();
        (mGroup_1.Turn, mGroup_2.Scale, mGroup_2.Position) = (0, Vector2.One, default);
    }

    public void Show(int progress) => mTextProgress.Caption.Show(progress);

    public void Lean() => mGroup_1.TurnTo(Lying, .2f);
    public void StandUp() => mGroup_1.TurnTo(0, .2f);

    /// <summary>Lands, and bounces twice: the higher, the faster the fall was.</summary>
    public void Land(float speed)
    {
        var bounce = new Sequence(mGroup_2);
        Squash(.2f);
        Hop(.25f, .1f);
        Squash(.05f);
        Hop(.125f, .05f);
        Squash(.02f);
        bounce.Append(mGroup_2.ScaleTo(1, .05f).Ease(Ease.OutCubic));
        SoundThrottle.Instance.Play("win_streak_drop", .1f);

        void Squash(float by) => bounce.Append(mGroup_2.ScaleTo(new Vector2(1 + by, 1 - by), .05f).Ease(Ease.OutCubic));

        void Hop(float high, float stretch) => bounce
            .Append(mGroup_2.MoveYTo(speed * HopPerSpeed * high, .1f).Ease(Ease.OutCubic)).Join(mGroup_2.ScaleTo(new Vector2(1 - stretch, 1 + stretch), .1f).Ease(Ease.OutCubic))
            .Append(mGroup_2.MoveYTo(0, .1f).Ease(Ease.InCubic)).Join(mGroup_2.ScaleTo(1, .1f).Ease(Ease.OutCubic));
    }
}

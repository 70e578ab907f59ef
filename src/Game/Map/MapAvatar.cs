using System.Numerics;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>The player's portrait on a pin that bobs over a level.</summary>
public sealed class MapAvatar : Sheet
{
    const float Size = .86f, WalkSpeed = 300;
    /// <summary>Its tip touches the level's upper left, or in a mirror its upper right.</summary>
    static readonly Vector2 Beside = new(-62, 58);

    readonly Button mImage = new("map/pin");
    readonly Picture mPortrait = new("portrait/0") { Width = 66, Position = new(-6, 11) };

    /// <summary>For levels won in a row.</summary>
    readonly Picture mCrown = new Picture("ui/crown-1") { Width = 60, Position = new(-6, 0) }.At(Top, over: 26);

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait, mCrown);
        mImage.Clicked += () => Tapped?.Invoke();
        Add(mImage);
    }

    /// <summary>The level that comes next is not hidden: the pin stands on the other side.</summary>
    public void KeepClearOf(Vector2 next)
    {
        var side = next.X < Position.X ? -1 : 1;
        (mImage.Scale, mImage.Position.X) = (new(side * Size, Size), side * Beside.X);
        mPortrait.Scale.X = mCrown.Scale.X = side;
    }

    public void WalkTo(Vector2 level, Vector2 next, Action? done = null) => MoveTo(level, Vector2.Distance(Position, level) / WalkSpeed).Ease(Ease.OutSine).Then(() =>
    {
        KeepClearOf(next);
        done?.Invoke();
    });

    protected override void OnCreated() => mPortrait.Attach(new AinIconWidget(RefreshPortrait));

    protected override void OnShown()
    {
        base.OnShown();
        UserPortraitManager.Instance.Changed += RefreshPortrait;
        RefreshPortrait();
        RefreshCrowns();
        mImage.KillTweens();
        mImage.Position.Y = Beside.Y;
        mImage.MoveYTo(Beside.Y + 14, 1).Swing();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        UserPortraitManager.Instance.Changed -= RefreshPortrait;
    }

    void RefreshPortrait() => mPortrait.Image = $"portrait/{UserPortraitManager.Instance.GetPortrait(UserPortraitManager.Instance.PortraitId).id}";

    public void RefreshCrowns()
    {
        var crowns = PushLevelManager.Instance.Crowns;
        (mCrown.Active, mCrown.Image) = (crowns > 0, crowns switch { 3 => "ui/crown-3", 2 => "ui/crown-2", _ => "ui/crown-1" });
    }
}

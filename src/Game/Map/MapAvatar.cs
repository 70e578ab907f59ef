using System.Numerics;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Pin with the player's portrait, which floats beside the player's level on the map.</summary>
public sealed class MapAvatar : Sheet
{
    const float ImageScale = .86f, WalkSpeed = 300;
    /// <summary>Offset of the pin when it floats to the upper left of the level. It can also float to the upper right.</summary>
    static readonly Vector2 LeftOffset = new(-62, 58);

    readonly Button mImage = new("map/pin");
    readonly Picture mPortrait = new("portrait/0") { Width = 66, Position = new(-6, 11) };

    /// <summary>Visible during a winning streak. Its image shows the length of the streak, up to three levels.</summary>
    readonly Picture mCrown = new Picture("ui/crown-1") { Width = 60, Position = new(-6, 0) }.At(Top, over: 26);

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait, mCrown);
        mImage.Clicked += () => Tapped?.Invoke();
        Add(mImage);
    }

    /// <summary>Moves the pin to the side of its level where it doesn't cover the next level.</summary>
    public void KeepClearOf(Vector2 next)
    {
        // -1 mirrors the pin to the right side of the level; its content is mirrored back
        var mirror = next.X < Position.X ? -1 : 1;
        (mImage.Scale, mImage.Position.X) = (new(mirror * ImageScale, ImageScale), mirror * LeftOffset.X);
        mPortrait.Scale.X = mCrown.Scale.X = mirror;
    }

    public void WalkTo(Vector2 level, Vector2 next, Action? done = null)
    {
        var seconds = Vector2.Distance(Position, level) / WalkSpeed;
        MoveTo(level, seconds).Ease(Ease.OutSine).Then(() =>
        {
            KeepClearOf(next);
            done?.Invoke();
        });
    }

    protected override void OnCreated() => mPortrait.Attach(new AinIconWidget(RefreshPortrait));

    protected override void OnShown()
    {
        base.OnShown();
        UserPortraitManager.Instance.Changed += RefreshPortrait;
        RefreshPortrait();
        RefreshCrowns();
        mImage.KillTweens();
        mImage.Position.Y = LeftOffset.Y;
        mImage.MoveYTo(LeftOffset.Y + 14, 1).Swing();
    }

    protected override void OnHidden()
    {
        base.OnHidden();
        UserPortraitManager.Instance.Changed -= RefreshPortrait;
    }

    void RefreshPortrait()
    {
        var portraits = UserPortraitManager.Instance;
        mPortrait.Image = $"portrait/{portraits.GetPortrait(portraits.PortraitId).id}";
    }

    public void RefreshCrowns()
    {
        var crowns = PushLevelManager.Instance.Crowns;
        (mCrown.Active, mCrown.Image) = (crowns > 0, crowns switch { 3 => "ui/crown-3", 2 => "ui/crown-2", _ => "ui/crown-1" });
    }
}

using System.Numerics;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

/// <summary>Pin with the player's portrait, which floats beside the player's level on the map.</summary>
public sealed class MapAvatar : Sheet
{
    const float ImageScale = .86f, WalkSpeed = 300;
    /// <summary>Offsets of the pin when it floats to the upper left of the level, or beside it on the left.</summary>
    static readonly Vector2 LeftOffset = new(-62, 58), BesideOffset = new(-102, -8);
    /// <summary>Largest distance of the pin from the middle of the map at which the entries of the home screen don't hide it.</summary>
    const float FreeReach = 215;

    /// <summary>Carries the position and direction of the pin, since a button changes its own scale when it is tapped.</summary>
    readonly Node mFloat = new();
    readonly Button mImage = new("map/pin");
    readonly Picture mPortrait = new("portrait/0") { Width = 66 };

    /// <summary>Visible during a winning streak. Its image shows the length of the streak, up to three levels.</summary>
    readonly Picture mCrown = new Picture("ui/crown-1") { Width = 60, Position = new(-6, 0) }.At(Top, over: 26);

    Vector2 offset = LeftOffset;

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait, mCrown);
        mImage.Clicked += () => Tapped?.Invoke();
        mFloat.Add(mImage);
        Add(mFloat);
    }

    /// <summary>
    /// Moves the pin to the upper side of its level where it doesn't cover the next level. At the edges of the map, where the entries
    /// of the home screen would hide it, the pin floats beside its level instead, on the inner side.
    /// </summary>
    public void KeepClearOf(Vector2 next)
    {
        // -1 mirrors the pin to the right side of the level; its content is mirrored back
        var mirror = next.X < Position.X ? -1 : 1;
        var isBeside = MathF.Abs(Position.X + mirror * LeftOffset.X) > FreeReach;
        if (isBeside) mirror = -mirror;
        (mImage.Image, mPortrait.Position) = isBeside ? ("map/pin-beside", new(-14, -2)) : ("map/pin", new Vector2(-6, 11));
        offset = isBeside ? BesideOffset : LeftOffset;
        (mFloat.Scale, mFloat.Position.X) = (new(mirror * ImageScale, ImageScale), mirror * offset.X);
        mPortrait.Scale.X = mCrown.Scale.X = mirror;
        Float();
    }

    void Float()
    {
        mFloat.KillTweens();
        mFloat.Position.Y = offset.Y;
        mFloat.MoveYTo(offset.Y + 14, 1).Swing();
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
        Float();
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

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

    /// <summary>Side of the level on which the pin floats. -1 mirrors the pin to the right side; its content is mirrored back.</summary>
    (int Mirror, bool IsBeside) side = (1, false);

    public event Action? Tapped;

    public MapAvatar()
    {
        mImage.Add(mPortrait, mCrown);
        mImage.Clicked += () => Tapped?.Invoke();
        mFloat.Add(mImage);
        Add(mFloat);
    }

    /// <summary>Moves the pin to the side of its level where it doesn't cover the next level.</summary>
    public void KeepClearOf(Vector2 next)
    {
        Scale = Vector2.One;                                 // in case that the pin was turning over
        MoveToSide(FindSide(Position, next));
    }

    /// <summary>
    /// Returns the upper side of the level that keeps clear of the next one. At the edges of the map, where the entries of the home screen
    /// would hide the pin, it floats beside its level instead, on the inner side.
    /// </summary>
    static (int Mirror, bool IsBeside) FindSide(Vector2 level, Vector2 next)
    {
        var mirror = next.X < level.X ? -1 : 1;
        var isBeside = MathF.Abs(level.X + mirror * LeftOffset.X) > FreeReach;
        return (isBeside ? -mirror : mirror, isBeside);
    }

    void MoveToSide((int Mirror, bool IsBeside) to)
    {
        side = to;
        var (mirror, isBeside) = to;
        (mImage.Image, mPortrait.Position) = isBeside ? ("map/pin-beside", new(-14, -2)) : ("map/pin", new Vector2(-6, 11));
        (mFloat.Scale, mFloat.Position.X) = (new(mirror * ImageScale, ImageScale), mirror * Offset.X);
        mPortrait.Scale.X = mCrown.Scale.X = mirror;
        Float();
    }

    Vector2 Offset => side.IsBeside ? BesideOffset : LeftOffset;

    void Float()
    {
        mFloat.KillTweens();
        mFloat.Position.Y = Offset.Y;
        mFloat.MoveYTo(Offset.Y + 14, 1).Swing();
    }

    public void WalkTo(Vector2 level, Vector2 next, Action? done = null)
    {
        var seconds = Vector2.Distance(Position, level) / WalkSpeed;
        MoveTo(level, seconds).Ease(Ease.OutSine).Then(() => done?.Invoke());
        var to = FindSide(level, next);
        if (to == side) return;
        // a pin that changes sides turns over like a card: halfway it has no width, and nobody sees how it changes
        ScaleTo(new Vector2(0, 1), seconds / 2).Ease(Ease.InSine).Then(() =>
        {
            MoveToSide(to);
            ScaleTo(1, seconds / 2).Ease(Ease.OutSine);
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

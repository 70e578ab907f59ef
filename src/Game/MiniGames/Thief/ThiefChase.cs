using Cubegrove.Engine.Figures;
namespace Cubegrove.Game.MiniGames;

/// <summary>Animated picture in which the thief runs through a village at night, followed by the game's mascot.</summary>
public sealed class ThiefChase : Node
{
    const float FrameWidth = 500, FrameHeight = 326, StreetY = -104;
    /// <summary>Visible area inside the frame, relative to the middle of the picture.</summary>
    static readonly Rect Inside = new(-233, -138, 466, 286);
    /// <summary>In units per second. The roofs are further away, so they move more slowly.</summary>
    const float Speed = 270, SpeedOfRoofs = 40;
    const float SecondsUntilMishap = 2, SecondsBetweenMishaps = 3;

    readonly ScrollingStrip mRoofs = new("thief/roofs", SpeedOfRoofs), mStreet = new("thief/street", Speed);
    readonly Figure
        mThief = new("thief") { Position = new(70, StreetY), Scale = new(1.35f) },
        mFriend = new("pip") { Position = new(-150, StreetY), Scale = new(1.1f) };
    readonly Mask mOpening = new();

    public ThiefChase()
    {
        (Width, Height) = (FrameWidth, FrameHeight);
        mOpening.Openings.Add(Inside);
        var village = Overlay().With(new Sprite("thief/night"), mRoofs, mStreet, mThief, mFriend);
        village.Through = mOpening;
        Add(mOpening, village, new Picture("thief/frame") { Width = FrameWidth });
    }

    protected override void OnShown()
    {
        mThief.Play("run", loops: true);
        mFriend.Play("cheer", loops: true);
        After(SecondsUntilMishap, () => Every(SecondsBetweenMishaps, Stumble));
    }

    /// <summary>Lets the thief look back, stumble and run on.</summary>
    void Stumble()
    {
        mThief.Play("look");
        mThief.Queue("stumble");
        mThief.Queue("run", loops: true);
    }
}

/// <summary>Endless strip that moves from right to left.</summary>
sealed class ScrollingStrip : Node
{
    /// <summary>Overlap of the two copies of the picture, in units. Without it a thin gap would be visible between them.</summary>
    const float Overlap = 1;

    readonly float speed, length;

    public ScrollingStrip(string strip, float speed)
    {
        (this.speed, length) = (speed, RunningGame.Current.Assets.Picture(strip).Full.X - Overlap);
        Add(new Sprite(strip), new Sprite(strip) { Position = new(length, 0) });
    }

    protected override void OnUpdate() => Position.X = (Position.X - speed * Clock.Passed) % length;
}

using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// A stick with a ring: a swipe pulls it out of the picture by the ring. Or it hangs from the ring, and a swipe across lets it swing to that side,
/// and the next one back.
/// </summary>
public sealed class StickControl : Stick
{
    const float Seconds = 1.2f, Far = 15;

    readonly Vector2 home;
    readonly bool turns;
    /// <summary>Degrees of the next turn.</summary>
    float byRotate;

    public StickControl(Vector2 at, float length, float turn = 0) : base("stories/pin", length) => (Position, home, Turn) = (at, at, turn);

    /// <param name="byRotate">The first swing. It is never 0.</param>
    public StickControl(Vector2 at, float length, float turn, float byRotate) : base("stories/arm", length, -length / 2)
    {
        (Position, home, Turn) = (at, at, turn);
        (turns, this.byRotate) = (true, byRotate);
    }

    /// <summary>The direction from the stick to its ring.</summary>
    Vector2 Direction => Angles.Turned(Vector2.UnitY, Turn);

    public override void OnReleased(Vector2 swipe, Vector2 from)
    {
        if (IsMoving) return;
        var way = Angles.Unit(swipe);
        if (!Story.IsInputBlocked && (turns ? IsAcross(way) : Vector2.Dot(Direction, way) > .1f)) Start(); else Refuse(1);
    }

    /// <summary>The free end goes where the finger goes, so the ring would go the other way.</summary>
    bool IsAcross(Vector2 way) => MathF.Abs(Vector2.Dot(Direction, way)) < .5f && Angles.Between(Angles.Of(Direction), Angles.Of(way)) * byRotate < 0;

    void Start()
    {
        if (turns)
        {
            Go(TurnTo(Turn + byRotate, Seconds).Ease(Ease.Linear));
            byRotate = -byRotate;
        }
        else Go(MoveTo(home + Direction * Far, Seconds).Ease(Ease.Linear), Destroy);
    }

    /// <summary>Two sticks press on the same thing from both sides: none of them gets through.</summary>
    public override void SendBack()
    {
        KillTweens();
        Position = home;
    }
}

using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Stick with a ring. A swipe towards the ring pulls the stick out of the picture. A stick of the second kind hangs from its
/// ring: a swipe to the side swings the stick there, and the next swipe swings it back.
/// </summary>
public sealed class StickControl : Stick
{
    const float Seconds = 1.2f, PullDistance = 15;

    readonly Vector2 home;
    readonly bool turns;
    /// <summary>Angle of the next swing, in degrees.</summary>
    float byRotate;

    public StickControl(Vector2 at, float length, float turn = 0) : base("stories/pin", length) => (Position, home, Turn) = (at, at, turn);

    /// <summary>Creates a stick that hangs from its ring.</summary>
    /// <param name="byRotate">Angle of the first swing, in degrees. Never 0.</param>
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

    /// <summary>
    /// True for a swipe to the side to which the free end can swing. The direction of the ring is opposite, hence the different
    /// signs.
    /// </summary>
    bool IsAcross(Vector2 way)
    {
        var isSideways = MathF.Abs(Vector2.Dot(Direction, way)) < .5f;
        return isSideways && Angles.Between(Angles.Of(Direction), Angles.Of(way)) * byRotate < 0;
    }

    void Start()
    {
        if (turns)
        {
            RunMovement(TurnTo(Turn + byRotate, Seconds).Ease(Ease.Linear));
            byRotate = -byRotate;
        }
        else RunMovement(MoveTo(home + Direction * PullDistance, Seconds).Ease(Ease.Linear), Destroy);
    }

    /// <summary>Called when two sticks press on the same block from opposite sides. Returns the stick to its place.</summary>
    public override void SendBack()
    {
        KillTweens();
        Position = home;
    }
}

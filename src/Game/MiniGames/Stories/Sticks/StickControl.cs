using System.Numerics;
namespace Cubegrove.Game.MiniGames;

/// <summary>
/// Stick with a ring at its upper end. There are two kinds. The first is pulled out of the picture by a swipe towards the
/// ring. The second hangs from its ring: a swipe to one side swings the stick there, and the next swipe swings it back.
/// </summary>
public sealed class StickControl : Stick
{
    const float Seconds = 1.2f, PullDistance = 15;

    readonly Vector2 home;
    /// <summary>True for the second kind.</summary>
    readonly bool swings;
    /// <summary>Angle of the next swing, in degrees. Changes its sign after each swing.</summary>
    float byRotate;

    public StickControl(Vector2 at, float length, float turn = 0) : base("stories/pin", length) => (Position, home, Turn) = (at, at, turn);

    /// <summary>Creates a stick that hangs from its ring.</summary>
    /// <param name="byRotate">Angle of the first swing, in degrees. Never 0.</param>
    public StickControl(Vector2 at, float length, float turn, float byRotate) : base("stories/arm", length, -length / 2)
    {
        (Position, home, Turn) = (at, at, turn);
        (swings, this.byRotate) = (true, byRotate);
    }

    /// <summary>Direction from the middle of the stick to its ring.</summary>
    Vector2 Direction => Angles.Rotate(Vector2.UnitY, Turn);

    public override void OnReleased(Vector2 swipe, Vector2 from)
    {
        if (IsMoving) return;
        var way = Angles.Unit(swipe);
        if (!Story.IsInputBlocked && (swings ? IsAcross(way) : Vector2.Dot(Direction, way) > .1f)) Start(); else Refuse(1);
    }

    /// <summary>
    /// True for a swipe across the stick, to the side to which its free end can swing. The angle of the
    /// swipe is measured from the ring, at the other end, so its sign is opposite to that of the swing.
    /// </summary>
    bool IsAcross(Vector2 way)
    {
        var isSideways = MathF.Abs(Vector2.Dot(Direction, way)) < .5f;
        return isSideways && Angles.Between(Angles.Of(Direction), Angles.Of(way)) * byRotate < 0;
    }

    void Start()
    {
        if (swings)
        {
            RunMovement(TurnTo(Turn + byRotate, Seconds).Ease(Ease.Linear));
            byRotate = -byRotate;
        }
        else RunMovement(MoveTo(home + Direction * PullDistance, Seconds).Ease(Ease.Linear), Destroy);
    }

    /// <summary>Puts the stick back to its first place, when two sticks press on the same bumper from opposite sides.</summary>
    public override void SendBack()
    {
        KillTweens();
        Position = home;
    }
}

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>An item that flies in a <see cref="BoardOverlay"/>. It is removed when it lands.</summary>
public class Flight : Node
{
    protected readonly Sprite picture;

    public Flight(string image, Vector2 from)
    {
        (Position, Scale) = (from, new(GamePlay.mGameStatus.itemScale));
        Add(picture = new(image));
    }

    /// <summary>Cell that is reserved for this flight.</summary>
    public GridPoint? Target;

    /// <summary>Returns the duration of a curved flight with a control point.</summary>
    public float SecondsTo(Vector2 target, Vector2 control, float speed) =>
        (Vector2.Distance(Position, control) + Vector2.Distance(control, target)) / speed;

    public void Land(Action landed)
    {
        Destroy();
        landed();
    }

    /// <summary>Turns the top of the picture in the direction of the flight.</summary>
    public void TurnInto(Vector2 direction)
    {
        if (direction != Vector2.Zero) Turn = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
    }
}

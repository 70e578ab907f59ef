using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>An item that flies in a <see cref="BoardOverlay"/>.</summary>
public class Flight : Node
{
    protected readonly Sprite picture;

    public Flight(string image, Vector2 from)
    {
        (Position, Scale) = (from, new(GamePlay.mGameStatus.itemScale));
        Add(picture = new(image));
    }

    /// <summary>Cell on which the item will land. Other items can't have the same target.</summary>
    public GridPoint? Target;

    /// <summary>Returns the duration, in seconds, of a flight along a curve with this control point.</summary>
    public float DurationTo(Vector2 target, Vector2 control, float speed) =>
        (Vector2.Distance(Position, control) + Vector2.Distance(control, target)) / speed;

    /// <summary>
    /// Removes the item and calls <paramref name="landed"/>, in this order, so that the item doesn't count as flying any more.
    /// </summary>
    public void Land(Action landed)
    {
        Destroy();
        landed();
    }

    /// <summary>Turns the item so that its top points in this direction.</summary>
    public void PointTowards(Vector2 direction)
    {
        if (direction != Vector2.Zero) Turn = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
    }
}

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Something on its way in a layer over the board. It is gone when it lands.</summary>
public class Flight : Node
{
    protected readonly Sprite picture;

    public Flight(string image, Vector2 from)
    {
        (Position, Scale) = (from, new(GamePlay.mGameStatus.itemScale));
        Add(picture = new(image));
    }

    /// <summary>The cell that it alone flies to.</summary>
    public GridPoint? Target;

    /// <summary>How long a flight takes at a speed: the way leads over the control point.</summary>
    public float SecondsTo(Vector2 target, Vector2 control, float speed) => (Vector2.Distance(Position, control) + Vector2.Distance(control, target)) / speed;

    public void Land(Action landed)
    {
        Destroy();
        landed();
    }

    /// <summary>Its head goes first.</summary>
    public void TurnInto(Vector2 direction)
    {
        if (direction != Vector2.Zero) Turn = float.RadiansToDegrees(MathF.Atan2(-direction.X, direction.Y));
    }
}

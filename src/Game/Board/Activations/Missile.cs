using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A projectile that flies in a straight line and hits each cell that it enters, until it has left the board.</summary>
public abstract class Missile : Activation
{
    /// <summary>
    /// Longest distance per step, in board units. It ensures that no cell is skipped on a slow machine, and that the start cell is hit.
    /// </summary>
    const float LongestStep = .608f, LongestFirstStep = .304f;

    readonly Vector2 ahead;
    GridPoint lastCell = new(-1, -1);
    bool alive = true, first = true;

    protected Missile(EDir direction, Vector2 from) => (ahead, Position) = (direction.Ahead, from);

    /// <summary>Speed in the current step, in board units per second.</summary>
    protected abstract float Speed { get; }
    /// <summary>Number of layers or hits that each cell loses.</summary>
    protected virtual int Strength => 1;

    protected override void OnUpdate()
    {
        Position += ahead * Math.Clamp(Speed * Clock.Passed, 0, first ? LongestFirstStep : LongestStep);
        first = false;
        if (!alive) return;

        var cell = new GridPoint((int)(Position.X / GamePlay.Scale_X), (int)(Position.Y / GamePlay.Scale_Y));
        if (!Board.mBorder.Contains(cell))
        {
            alive = false;
            OnLeft();
        }
        else if (cell != lastCell)
        {
            lastCell = cell;
            Board.HitCell(cell.x, cell.y, Strength);
        }
    }

    /// <summary>Called when the missile has left the board. It continues to fly until it is destroyed.</summary>
    protected abstract void OnLeft();
}

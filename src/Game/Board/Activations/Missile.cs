using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A projectile that flies in a straight line and hits each cell that it enters.</summary>
public abstract class Missile : Activation
{
    /// <summary>
    /// Longest distance in a step, in board units. It is shorter than a cell, so that the missile skips none when steps are long. In the
    /// first step it is shorter than half a cell, so that the missile also hits the cell where it starts.
    /// </summary>
    const float MaxDistance = .608f, MaxFirstDistance = .304f;

    readonly Vector2 direction;
    GridPoint lastCell = new(-1, -1);
    bool isFirstStep = true, hasLeftBoard;

    protected Missile(EDir direction, Vector2 from) => (this.direction, Position) = (direction.UnitVector, from);

    /// <summary>Speed in the current step, in board units per second.</summary>
    protected abstract float Speed { get; }
    /// <summary>Number of layers or hits that each cell loses.</summary>
    protected virtual int Strength => 1;

    protected override void OnUpdate()
    {
        Position += direction * Math.Clamp(Speed * Clock.Passed, 0, isFirstStep ? MaxFirstDistance : MaxDistance);
        isFirstStep = false;
        if (hasLeftBoard) return;

        var cell = new GridPoint((int)(Position.X / GamePlay.Scale_X), (int)(Position.Y / GamePlay.Scale_Y));
        if (!Board.mBorder.Contains(cell))
        {
            hasLeftBoard = true;
            OnLeftBoard();
        }
        else if (cell != lastCell)
        {
            lastCell = cell;
            Board.HitCell(cell.x, cell.y, Strength);
        }
    }

    /// <summary>Called when the missile has left the board. It then continues to fly until it is destroyed.</summary>
    protected abstract void OnLeftBoard();
}

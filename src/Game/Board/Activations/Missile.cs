using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Something that flies straight ahead and hits each cell that it enters, until it has left the board.</summary>
public abstract class Missile : Activation
{
    /// <summary>So that on a slow machine no cell is left out, and the first one hit is the one that it starts from.</summary>
    const float LongestStep = .608f, LongestFirstStep = .304f;

    readonly Vector2 ahead;
    GridPoint lastCell = new(-1, -1);
    bool alive = true, first = true;

    protected Missile(EDir direction, Vector2 from) => (ahead, Position) = (direction.Ahead, from);

    /// <summary>In board units a second, in this step.</summary>
    protected abstract float Speed { get; }
    /// <summary>The layers or hits that it takes from each cell.</summary>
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

    /// <summary>It has left the board, and flies on out of the picture.</summary>
    protected abstract void OnLeft();
}

namespace Cubegrove.Game.Board;

/// <summary>A rocket clears its row or column. At once and without looks yet.</summary>
public sealed class RocketBlastEffect : Activation
{
    public void Play(int x, int y, ERocketType direction)
    {
        foreach (var cell in Board.CellsOfLine(x, y, direction)) Board.HitCell(cell.x, cell.y);
        Destroy();
    }
}

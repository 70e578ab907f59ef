namespace Cubegrove.Game.Board;

/// <summary>Two rockets clear a row and a column. At once and without looks yet.</summary>
public sealed class DoubleRocketComboEffect : Activation
{
    public void Play(int x, int y, float delay)
    {
        foreach (var cell in Board.CellsOfLine(x, y, ERocketType.horizontal)) Board.HitCell(cell.x, cell.y);
        foreach (var cell in Board.CellsOfLine(x, y, ERocketType.vertical)) Board.HitCell(cell.x, cell.y);
        Destroy();
    }
}

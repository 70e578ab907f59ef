namespace Cubegrove.Game.Board;

/// <summary>The booster that clears a row and a column. At once and without looks yet.</summary>
public sealed class CrossRocketPropEffect : Activation
{
    public void Play(int x, int y)
    {
        foreach (var cell in Board.CellsOfLine(x, y, ERocketType.horizontal)) Board.HitCell(cell.x, cell.y);
        foreach (var cell in Board.CellsOfLine(x, y, ERocketType.vertical)) Board.HitCell(cell.x, cell.y);
        Destroy();
    }
}

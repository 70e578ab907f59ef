namespace Cubegrove.Game.Board;

/// <summary>A rocket and a bomb clear three rows and three columns. At once and without looks yet.</summary>
public sealed class RocketBombComboEffect : Activation
{
    public void Play(int x, int y, float delay)
    {
        for (var i = -1; i <= 1; i++)
        {
            foreach (var cell in Board.CellsOfLine(x, y + i, ERocketType.horizontal)) Board.HitCell(cell.x, cell.y);
            foreach (var cell in Board.CellsOfLine(x + i, y, ERocketType.vertical)) Board.HitCell(cell.x, cell.y);
        }
        Board.RemoveBusy();
        Destroy();
    }
}

namespace Cubegrove.Game.Board;

/// <summary>A big rocket crosses the board and takes everything with it. At once and without looks yet.</summary>
public sealed class BigRocketEffect : Activation
{
    const int Strength = 10;

    public void Play(EColorType colour, EDir direction, System.Numerics.Vector2 from)
    {
        var line = direction is EDir.left or EDir.right ? ERocketType.horizontal : ERocketType.vertical;
        foreach (var cell in Board.CellsOfLine((int)(from.X / GamePlay.Scale_X), (int)(from.Y / GamePlay.Scale_Y), line)) Board.HitCell(cell.x, cell.y, Strength);
        Destroy();
    }
}

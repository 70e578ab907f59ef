namespace Cubegrove.Game.Board;

/// <summary>
/// A rocket, which splits into two halves that fly in opposite directions and clear its row or column. No pieces fall into this line until
/// both halves have left the board.
/// </summary>
public sealed class RocketBlastEffect() : RocketsEffect(count: 2)
{
    GridPoint[] line = [];

    public void Play(int x, int y, ERocketType direction)
    {
        Vibrate(ShakeKind.small);
        EDir[] sides = direction == ERocketType.horizontal ? [EDir.left, EDir.right] : [EDir.up, EDir.down];
        foreach (var side in sides) SpawnMissile(x, y, side);
        Burst("rocket-start");
        AddShockWave(.08f, 1);
        PlaySound("sound_Rocket");

        line = [.. Board.CellsOfLine(x, y, direction)];
        Board.SetCellsLocked(line, release: false);
    }

    protected override void OnAllDone()
    {
        Board.SetCellsLocked(line, release: true);
        Destroy(after: 1);
    }
}

namespace Cubegrove.Game.Board;

/// <summary>A rocket clears its row or column. Nothing falls into that line before both of its halves have left the board.</summary>
public sealed class RocketBlastEffect() : RocketsEffect(count: 2)
{
    GridPoint[] line = [];

    public void Play(int x, int y, ERocketType direction)
    {
        Vibrate(ShakeKind.small);
        foreach (var side in (ReadOnlySpan<EDir>)(direction == ERocketType.horizontal ? [EDir.left, EDir.right] : [EDir.up, EDir.down])) SpawnMissile(x, y, side);
        Burst("rocket-start");
        Shock(.08f, 1);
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

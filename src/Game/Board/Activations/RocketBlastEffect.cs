using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A rocket clears its row or column. Nothing falls into that line before both of its halves have left the board.</summary>
public sealed class RocketBlastEffect : Activation
{
    GridPoint[] line = [];
    int finished;

    public void Play(int x, int y, ERocketType direction)
    {
        Vibrate(ShakeKind.small);
        foreach (var side in (ReadOnlySpan<EDir>)(direction == ERocketType.horizontal ? [EDir.left, EDir.right] : [EDir.up, EDir.down]))
            SpawnMissile(CentreOf(x, y), side, OnMissileDone);
        Burst("rocket-start");
        Shock(.08f, 1);
        PlaySound("sound_Rocket");

        line = [.. Board.CellsOfLine(x, y, direction)];
        Board.SetCellsLocked(line, release: false);
    }

    /// <param name="done">It has left the board.</param>
    /// <param name="look">A rocket's own missile, or that of the booster.</param>
    public static void SpawnMissile(Vector2 from, EDir direction, Action done, string look = "missile") =>
        Board.mContent.Add(new RocketMissile(direction, from, done, $"board/{look}-{direction}"));

    void OnMissileDone()
    {
        if (++finished < 2) return;
        Board.SetCellsLocked(line, release: true);
        Destroy(after: 1);
    }
}

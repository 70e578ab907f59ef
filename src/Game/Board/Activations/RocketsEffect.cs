namespace Cubegrove.Game.Board;

/// <summary>An activation that launches halves of rockets. It ends when all of them have left the board.</summary>
/// <param name="count">Number of halves that will be launched.</param>
public abstract class RocketsEffect(int count) : Activation
{
    protected static readonly EDir[] AllSides = [EDir.left, EDir.right, EDir.up, EDir.down];

    int left = count;

    /// <param name="look">Picture without the direction: "missile", or "cross-missile" for the booster.</param>
    protected void SpawnMissile(int x, int y, EDir direction, string look = "missile") =>
        Board.mContent.Add(new RocketMissile(direction, CentreOf(x, y), OnMissileDone, $"board/{look}-{direction}"));

    void OnMissileDone()
    {
        if (--left == 0) OnAllDone();
    }

    /// <summary>Releases locks and counters. Called when all halves have left the board.</summary>
    protected virtual void OnAllDone()
    {
        Board.RemoveBusy();
        Destroy(after: 1);
    }
}

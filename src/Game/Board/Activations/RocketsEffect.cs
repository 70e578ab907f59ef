namespace Cubegrove.Game.Board;

/// <summary>An activation that sends off halves of rockets. It is over when all of them have left the board.</summary>
/// <param name="count">So many there will be.</param>
public abstract class RocketsEffect(int count) : Activation
{
    protected static readonly EDir[] AllSides = [EDir.left, EDir.right, EDir.up, EDir.down];

    int left = count;

    /// <param name="look">A rocket's own missile, or that of the booster.</param>
    protected void SpawnMissile(int x, int y, EDir direction, string look = "missile") =>
        Board.mContent.Add(new RocketMissile(direction, CentreOf(x, y), OnMissileDone, $"board/{look}-{direction}"));

    void OnMissileDone()
    {
        if (--left == 0) OnAllDone();
    }

    /// <summary>Lets go of what it holds.</summary>
    protected virtual void OnAllDone()
    {
        Board.RemoveBusy();
        Destroy(after: 1);
    }
}

namespace Cubegrove.Game.Board;

/// <summary>Base class of activations that launch several halves of rockets. They end when all halves have left the board.</summary>
/// <param name="count">Number of halves that will be launched.</param>
public abstract class RocketsEffect(int count) : Activation
{
    protected static readonly EDir[] AllSides = [EDir.left, EDir.right, EDir.up, EDir.down];

    int missilesLeft = count;

    /// <param name="look">First part of the name of the picture: "missile", or "cross-missile" for the booster.</param>
    protected void SpawnMissile(int x, int y, EDir direction, string look = "missile") =>
        Board.mContent.Add(new RocketMissile(direction, CentreOf(x, y), OnMissileDone, $"board/{look}-{direction}"));

    void OnMissileDone()
    {
        if (--missilesLeft == 0) OnAllDone();
    }

    /// <summary>Called when all halves have left the board. Releases what was locked.</summary>
    protected virtual void OnAllDone()
    {
        Board.RemoveBusy();
        Destroy(after: 1);
    }
}

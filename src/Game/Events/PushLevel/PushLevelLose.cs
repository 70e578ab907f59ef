using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Part of windows in which the player can give up a level. Shows the crowns that are lost with the level.</summary>
public sealed class PushLevelLose : Node
{
    readonly CrownProgress mGroup = new();

    public PushLevelLose()
    {
        Wide = true;
        Add(Well(mGroup));
    }

    /// <summary>Called by the surrounding window whenever it is shown. Hides the node if the player had no crowns.</summary>
    public void Refresh()
    {
        var before = PushLevelManager.CrownsFor(GamePlay.mGameStatus.crownLevelAtStart);
        var now = PushLevelManager.Instance.Crowns;
        Active = PushLevelManager.IsUnlocked && before > 0;
        if (!Active) return;
        mGroup.Show(before);
        if (before != now) mGroup.Drop(before);
    }
}

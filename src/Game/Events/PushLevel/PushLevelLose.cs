using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>Shows the crowns with which the level was begun, in windows in which the player may give it up.</summary>
public sealed class PushLevelLose : Node
{
    readonly CrownProgress mGroup = new();

    public PushLevelLose()
    {
        Wide = true;
        Add(Well(mGroup));
    }

    /// <summary>Called by the window around it when that is shown. Hidden if the player has no crowns.</summary>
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

using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

/// <summary>For windows in which a player may give up: the crowns with which the level was begun.</summary>
public sealed class PushLevelLose : Node
{
    readonly CrownProgress mGroup = new();

    public PushLevelLose()
    {
        Wide = true;
        Add(Well(mGroup));
    }

    /// <summary>Whoever carries it calls this when shown. Without crowns nothing is there.</summary>
    public void Refresh()
    {
        var (before, now) = (PushLevelManager.CrownsFor(GamePlay.mGameStatus.crownLevelAtStart), PushLevelManager.CrownsFor(PushLevelManager.Instance.WinCount));
        Active = PushLevelManager.IsUnlocked && before > 0;
        if (!Active) return;
        mGroup.Show(before);
        if (before != now) mGroup.Drop(before);
    }
}

using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// Counts what the player collects for an event in the current level. The event reports here what happens on the board, and adds the count
/// to its progress when the level is won.
/// </summary>
/// <param name="key">
/// Key under which the count is saved. A win can be granted after a restart: see <see cref="PendingWin"/>.
/// </param>
public sealed class LevelGain(string key)
{
    readonly Saved<int> count = new(key);

    public int Count => count;

    /// <summary>Called when a level begins.</summary>
    public void Clear() => count.Value = 0;

    /// <summary>Counts a piece on the board if it is of the wanted kind, and shows a tip at its cell.</summary>
    public void AddIfWanted(CollectTipKind found, CollectTipKind wanted, int x, int y)
    {
        if (!AddIfWanted(found, wanted, count: 1)) return;
        AchievementTipWindow.Instance?.ShowTip(new(found, 1, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    /// <summary>Counts something without a cell on the board, such as the moves left at the end. Returns true if it was counted.</summary>
    public bool AddIfWanted(CollectTipKind found, CollectTipKind wanted, int count)
    {
        if (found == CollectTipKind.none || found != wanted) return false;
        if (GamePlay.mLevelInfo is not { CountsForEvents: true }) return false;
        this.count.Value += count;
        return true;
    }
}

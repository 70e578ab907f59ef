using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>
/// What one level brings to an event that collects something on the board. The event hands on what it hears there, and takes the count when the
/// level is won: a lost one brings nothing, nor does one that was won before.
/// </summary>
public sealed class LevelGain
{
    public int Count { get; private set; }

    /// <summary>A level begins.</summary>
    public void Clear() => Count = 0;

    /// <summary>A sign rises from the cell if it was what the event wants.</summary>
    public void Collect(CollectTipKind found, CollectTipKind wanted, int x, int y)
    {
        if (Collect(found, wanted, count: 1)) AchievementTipWindow.Instance?.ShowTip(new(found, 1, GamePlay.Instance!.GetCellOnStage(x, y)));
    }

    /// <summary>Counts what isn't on the board: moves that are left.</summary>
    public bool Collect(CollectTipKind found, CollectTipKind wanted, int count)
    {
        if (found == CollectTipKind.none || found != wanted || GamePlay.mLevelInfo is not { kind: LevelKind.normal } level || level.index < ProgressManager.Instance.currentLevelIndex) return false;
        Count += count;
        return true;
    }
}

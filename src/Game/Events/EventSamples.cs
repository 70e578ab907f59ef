using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>What the samples of all events begin with.</summary>
static class EventSamples
{
    const int Level = 60;

    /// <summary>The player has come so far that every event is open, and on the map behind a sample no window opens by itself.</summary>
    public static void Unlock()
    {
        if (ProgressManager.Instance.currentLevelIndex < Level) ProgressManager.Instance.UpdateLevelStars(Level, 3);
        LevelMapLoaded.Instance?.FinishChainStay();
    }
}

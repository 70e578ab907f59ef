using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Preparations that the samples of all events share.</summary>
static class EventSamples
{
    const int Level = 60;

    /// <summary>
    /// Wins enough levels to unlock all released events, and stops the map behind a sample from opening windows by itself. The others also
    /// need <see cref="EventGate.Open"/>.
    /// </summary>
    public static void Unlock()
    {
        if (ProgressManager.Instance.currentLevelIndex < Level) ProgressManager.Instance.UpdateLevelStars(Level, 3);
        LevelMapLoaded.Instance?.FinishChainStay();
    }
}

using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class LavaSamples : Samples
{
    public LavaSamples()
    {
        Window<LavaActivityWindow>(static window => window.Show(progress: 0, players: 100, [3, 0, 1, 2, 4, 5, 6, 7, 8, 1, 3, 5, 2]), before: Run);
        Window<LavaActivityWindow>(static window => window.Show(progress: 3, players: 24, [3, 1, 2, 5, 4, 7, 0, 6, 8, 2]), "Later", Run);
        Window<LavaActivityWindow>(static window =>
        {
            window.Show(progress: 5, players: 12, [3, 1, 2, 5, 4, 7, 0, 6]);
            window.After(1, () => window.Drop(progress: 5, count: 3));
        }, "Fall", Run);
        Window<LavaActivityWindow>(static window => window.Show(progress: 7, players: 5, [3, 1, 5, 4, 7]), "End", Run);
    }

    /// <summary>On any day.</summary>
    static void Run()
    {
        if (ProgressManager.Instance.currentLevelIndex < 60) ProgressManager.Instance.UpdateLevelStars(60, 3);
        LavaActivityManager.Instance.Begin(new(Clock.Now.AddDays(-1), Clock.Now.AddHours(7)));
        LevelMapLoaded.Instance?.FinishChainStay();          // else its windows open by themselves
    }
}

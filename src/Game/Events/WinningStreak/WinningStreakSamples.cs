using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class WinningStreakSamples : Samples
{
    internal static readonly DateTime Monday = new(2026, 1, 5);
    static readonly DateTime Friday = new(2026, 1, 9);

    public WinningStreakSamples()
    {
        Window<WinningStreakWindow>(before: static () => Climb(Monday, seen: 8));
        Window<WinningStreakWindow>(variant: "New", before: static () => Begin(Monday));
        Window<WinningStreakWindow>(variant: "Climb", before: static () => Climb(Monday, seen: 2, unseen: 3));
        Window<WinningStreakWindow>(variant: "Fall", before: static () =>
        {
            Climb(Monday, seen: 12);
            ((ILevelLostListener)WinningStreakDataManager.Instance).OnLevelLost();
        });
        Window<WinningStreakWindow>(variant: "Clouds", before: static () => Climb(Friday, seen: 64));
        Window<WinningStreakWindow>(variant: "Top", before: static () => Climb(Friday, seen: 119));
        Window<LevelPreviewWindow>(
            static window => window.SetLevel(ProgressManager.Instance.levels[60]),
            variant: "Streak", before: static () => Climb(Monday, seen: 12));
        Window<QuitConfirmWindow>(variant: "Streak", before: static () => Climb(Monday, seen: 4));
        Scene("WinningStreak", static level =>
            Rivals.ShowMap(Math.Max(level, 60), LevelToken.winningStreak, count: 1, static () => Climb(Monday, seen: 6, unseen: 1)));
    }

    /// <summary>Starts the event with the route for that day of the week.</summary>
    static void Begin(DateTime day)
    {
        if (ProgressManager.Instance.currentLevelIndex < 60) ProgressManager.Instance.UpdateLevelStars(60, 3);
        WinningStreakDataManager.Instance.Begin(new(day, Clock.Now.AddHours(31)));
        LevelMapLoaded.Instance?.FinishChainStay();          // otherwise windows would open by themselves
    }

    /// <param name="seen">Levels won that the player has already seen, with their gifts claimed.</param>
    /// <param name="unseen">Levels won after these, which the player hasn't seen yet.</param>
    internal static void Climb(DateTime day, int seen, int unseen = 0)
    {
        Begin(day);
        var streak = WinningStreakDataManager.Instance;
        streak.TakeFirstShow();
        ((ITokenReceiver)streak).AddTokens(seen);
        streak.ClaimAll();
        streak.ShownProgress = seen;
        ((ITokenReceiver)streak).AddTokens(unseen);
    }
}

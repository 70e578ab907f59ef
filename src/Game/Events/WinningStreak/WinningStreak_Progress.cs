namespace Cubegrove.Game.Events;

/// <summary>Shows the number of wins in a row on a flower, in windows before a level.</summary>
public sealed class WinningStreak_Progress : Node
{
    readonly WinningStreakLvPoint mTextProgress = new();

    public WinningStreak_Progress() => Add(mTextProgress);

    /// <summary>Called by the window around it when that is shown. Hidden without a streak.</summary>
    public void Refresh()
    {
        var streak = WinningStreakDataManager.Instance;
        Active = streak.IsValid && streak.Progress > 0;
        mTextProgress.Show(streak.Progress).SetPassed(true);
    }
}

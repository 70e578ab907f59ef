namespace Cubegrove.Game.Events;

/// <summary>For windows before a level: so many were won in a row, on the flower that the player has reached.</summary>
public sealed class WinningStreak_Progress : Node
{
    readonly WinningStreakLvPoint mTextProgress = new();

    public WinningStreak_Progress() => Add(mTextProgress);

    /// <summary>Whoever carries it calls this when shown. Without a streak nothing is there.</summary>
    public void Refresh()
    {
        var streak = WinningStreakDataManager.Instance;
        Active = streak.IsValid && streak.Progress > 0;
        mTextProgress.Show(streak.Progress).SetPassed(true);
    }
}

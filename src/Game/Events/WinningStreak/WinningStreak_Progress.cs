namespace Cubegrove.Game.Events;

/// <summary>Part of windows before a level: a flower with the number of wins in a row.</summary>
public sealed class WinningStreak_Progress : Node
{
    readonly WinningStreakLvPoint mTextProgress = new();

    public WinningStreak_Progress() => Add(mTextProgress);

    /// <summary>Called by the surrounding window whenever it is shown. Hides the node if there is no streak.</summary>
    public void Refresh()
    {
        var streak = WinningStreakDataManager.Instance;
        Active = streak.IsValid && streak.Progress > 0;
        mTextProgress.Show(streak.Progress).SetPassed(true);
    }
}

namespace Cubegrove.Game.Events;

/// <summary>For windows before a level: so many were won in a row.</summary>
public sealed class WinningStreak_Progress : Picture
{
    readonly Badge mTextProgress = Badge(Blue);

    public WinningStreak_Progress() : base("ui/event-streak")
    {
        Width = 84;
        Add(mTextProgress.At(BottomRight, over: 4));
    }

    /// <summary>Whoever carries it calls this when shown. Without a streak nothing is there.</summary>
    public void Refresh()
    {
        var streak = WinningStreakDataManager.Instance;
        Active = streak.IsValid && streak.Progress > 0;
        mTextProgress.Caption.Show(streak.Progress);
    }
}

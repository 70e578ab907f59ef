namespace Cubegrove.Game.Services;

/// <summary>An ad unit that always wants to have the next advert ready. A load that fails is tried again, after ever longer pauses.</summary>
sealed class LoadedAd(IAdSdk sdk, AdUnit unit)
{
    const int LongestPause = 6;                              // 2 to the power of it: 64 seconds

    int retryAttempt;
    RunningTask? retry;

    public bool IsReady => sdk.IsReady(unit);

    /// <summary>The game stands still until the advert is closed. With its next step the next one is due, whatever became of this one.</summary>
    public void Show()
    {
        sdk.Show(unit);
        retry = RunningGame.Current.Screen.After(0, Load);
    }

    /// <summary>Loads at once: a retry that waits is not needed any more.</summary>
    public void Load()
    {
        retry?.Stop();
        sdk.Load(unit);
    }

    public void Follow(AdNoticeKind notice)
    {
        if (notice == AdNoticeKind.Loaded) retryAttempt = 0;
        if (notice != AdNoticeKind.LoadFailed) return;
        retryAttempt++;
        retry = RunningGame.Current.Screen.After(1 << Math.Min(retryAttempt, LongestPause), Load);
    }
}

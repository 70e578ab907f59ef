namespace Cubegrove.Game.Services;

/// <summary>An ad unit that always wants to have the next advert ready. A load that fails is tried again, after ever longer pauses.</summary>
sealed class LoadedAd(IAdSdk sdk, AdUnit unit)
{
    const int LongestPause = 6;                              // 2 to the power of it: 64 seconds

    int retryAttempt;
    RunningTask? retry;

    public bool IsReady => sdk.IsReady(unit);
    public void Show() => sdk.Show(unit);

    /// <summary>At once: a retry that waits is not needed any more.</summary>
    public void Load()
    {
        retry?.Stop();
        sdk.Load(unit);
    }

    public void Follow(AdNoticeKind notice)
    {
        switch (notice)
        {
            case AdNoticeKind.Loaded: retryAttempt = 0; break;
            case AdNoticeKind.LoadFailed:
                retryAttempt++;
                retry = RunningGame.Current.Screen.After(1 << Math.Min(retryAttempt, LongestPause), Load);
                break;
            case AdNoticeKind.DisplayFailed or AdNoticeKind.Hidden: Load(); break;
        }
    }
}

namespace Cubegrove.Game.Services;

/// <summary>Keeps the next advert of an ad unit loaded. After a failed load it tries again, with pauses that double each time.</summary>
sealed class LoadedAd(IAdSdk sdk, AdUnit unit)
{
    /// <summary>Exponent of the longest pause between two attempts: 2^6 = 64 seconds.</summary>
    const int LongestPause = 6;

    int retryAttempt;
    RunningTask? retry;

    public bool IsReady => sdk.IsReady(unit);

    /// <summary>Shows the advert, which pauses the game. The next advert is loaded in the first step after that.</summary>
    public void Show()
    {
        sdk.Show(unit);
        retry = RunningGame.Current.Screen.After(0, Load);
    }

    /// <summary>Loads an advert now and cancels a waiting retry.</summary>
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

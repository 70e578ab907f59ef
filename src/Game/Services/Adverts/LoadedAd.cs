namespace Cubegrove.Game.Services;

/// <summary>Keeps the next advert of an ad unit loaded. If loading fails, it is repeated after a pause that doubles each time.</summary>
sealed class LoadedAd(IAdSdk sdk, AdUnit unit)
{
    /// <summary>Exponent of the longest pause between two attempts: 2^6 = 64 seconds.</summary>
    const int MaxExponent = 6;

    int failedAttempts;
    RunningTask? retry;

    public bool IsReady => sdk.IsReady(unit);

    /// <summary>Shows the advert, which pauses the game. Loads the next advert when the game continues.</summary>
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

    /// <summary>Called with each notice about this ad unit.</summary>
    public void OnNotice(AdNoticeKind notice)
    {
        if (notice == AdNoticeKind.Loaded) failedAttempts = 0;
        if (notice != AdNoticeKind.LoadFailed) return;
        failedAttempts++;
        retry = RunningGame.Current.Screen.After(1 << Math.Min(failedAttempts, MaxExponent), Load);
    }
}

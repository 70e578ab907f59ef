namespace Cubegrove.Game.Services.Simulated;

/// <summary>Has one advert for everything: a countdown.</summary>
public sealed class SimulatedAds(SimulatedDevice device) : IAdSdk
{
    readonly HashSet<AdUnit> loaded = [];

    public event Action<AdNotice>? Told;

    /// <summary>Whether the next load finds an advert.</summary>
    public bool HasAdverts { get; set; } = true;
    public bool AsksForConsent { get; set; }

    public bool IsBannerShown { get; private set; }
    /// <summary>In units of the screen, so the banner grows with the window.</summary>
    public float BannerHeight => 100;
    public float PixelsPerPoint => RunningGame.Current.Screen.PixelsPerUnit;

    /// <summary>The advert that covers the game now.</summary>
    public VideoSheet Open => device.Sheet as VideoSheet ?? throw new InvalidOperationException("No advert is open.");

    public void Init(string key, Action<bool> initialised)
    {
        device.Record("InitAds");
        device.Post("InitAds", () => initialised(AsksForConsent));
    }

    public void SetConsent(bool given) => device.Record("SetConsent", given);

    public void Load(AdUnit unit)
    {
        device.Record("Load", unit.Format);
        if (HasAdverts) loaded.Add(unit);
        Tell(HasAdverts ? AdNoticeKind.Loaded : AdNoticeKind.LoadFailed, unit);
    }

    public bool IsReady(AdUnit unit) => loaded.Contains(unit);

    public void Show(AdUnit unit)
    {
        device.Record("Show", unit.Format);
        if (device.Sheet != null || !loaded.Remove(unit)) { Tell(AdNoticeKind.DisplayFailed, unit); return; }

        Tell(AdNoticeKind.Displayed, unit);
        device.Sheet = new VideoSheet(device, unit.Format, watched => End(unit, watched));
    }

    void End(AdUnit unit, bool watched)
    {
        Tell(AdNoticeKind.RevenuePaid, unit);
        if (unit.Format == AdFormatName.RewardedVideo)
        {
            if (watched) Tell(AdNoticeKind.RewardReceived, unit);
            else device.Send("PlayVideoComplete", "false");
        }
        Tell(AdNoticeKind.Hidden, unit);
    }

    /// <summary>Also for a test, to tell what does not happen by itself, or something twice.</summary>
    public void Tell(AdNoticeKind kind, AdUnit unit) =>
        device.Post($"{kind}", () => Told?.Invoke(kind == AdNoticeKind.RevenuePaid ? new(kind, unit, "simulated", Revenue: .01) : new(kind, unit)));

    public void CreateBanner(AdUnit unit) => Load(unit);

    public void ShowBanner(AdUnit unit)
    {
        device.Record("ShowBanner");
        IsBannerShown = true;
    }

    public void HideBanner(AdUnit unit)
    {
        device.Record("HideBanner");
        IsBannerShown = false;
    }

    public void ShowDebugger() => device.Record("ShowAdDebugger");
}

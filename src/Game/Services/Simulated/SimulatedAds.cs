namespace Cubegrove.Game.Services.Simulated;

/// <summary>Simulates the ad service. Every advert is the same countdown.</summary>
public sealed class SimulatedAds(SimulatedDevice device) : IAdSdk
{
    readonly HashSet<AdUnit> loaded = [];

    public event Action<AdNotice>? NoticeReceived;

    /// <summary>True if loading an advert succeeds.</summary>
    public bool HasAdverts { get; set; } = true;
    public bool AsksForConsent { get; set; }

    public bool IsBannerShown { get; private set; }
    /// <summary>Measured in units of the game's layout, so that the banner grows with the window.</summary>
    public float BannerHeight => 100;
    public float PixelsPerPoint => RunningGame.Current.Screen.PixelsPerUnit;

    /// <summary>The video or interstitial that is open now.</summary>
    public VideoSheet Sheet => device.Sheet as VideoSheet ?? throw new InvalidOperationException("No advert is open.");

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
        Notify(HasAdverts ? AdNoticeKind.Loaded : AdNoticeKind.LoadFailed, unit);
    }

    public bool IsReady(AdUnit unit) => loaded.Contains(unit);

    public void Show(AdUnit unit)
    {
        device.Record("Show", unit.Format);
        if (device.Sheet != null || !loaded.Remove(unit))
        {
            Notify(AdNoticeKind.DisplayFailed, unit);
            return;
        }

        Notify(AdNoticeKind.Displayed, unit);
        device.Sheet = new VideoSheet(device, unit.Format, watched => End(unit, watched));
    }

    void End(AdUnit unit, bool watched)
    {
        Notify(AdNoticeKind.RevenuePaid, unit);
        if (unit.Format == AdFormatName.RewardedVideo)
        {
            if (watched) Notify(AdNoticeKind.RewardReceived, unit);
            else device.Send("PlayVideoComplete", "false");
        }
        Notify(AdNoticeKind.Hidden, unit);
    }

    /// <summary>Raises a notice in a later step. Tests call it for notices that the simulation doesn't raise, or to repeat one.</summary>
    public void Notify(AdNoticeKind kind, AdUnit unit)
    {
        var notice = kind == AdNoticeKind.RevenuePaid ? new AdNotice(kind, unit, "simulated", Revenue: .01) : new(kind, unit);
        device.Post($"{kind}", () => NoticeReceived?.Invoke(notice));
    }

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

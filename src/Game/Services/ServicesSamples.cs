using Cubegrove.Game.Services.Simulated;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>Samples for adverts and for the dialogs of the simulated phone, which <see cref="DeviceScreen"/> shows over the game.</summary>
sealed class ServicesSamples : Samples
{
    static readonly CommodityInfo Coins = new() { productId = "coins", price_currency_code = "EUR", price = "1990000" };

    public ServicesSamples()
    {
        Scene("VideoSheet", _ => Show(new VideoSheet(Device, AdFormatName.RewardedVideo, _ => { })));
        Window<NoAdsTipWindow>();
        Window<FeatureAndStrategyWidget>(before: LoadRules);
        Scene("Banner", PlayOverBanner);
        Scene("AccountSheet", _ => Show(new AccountSheet(Device, "K7QM-4TZP-9WXA", static _ => { })));
        Scene("PurchaseSheet", _ => Show(new PurchaseSheet(Device, Coins, (_, _) => { })));
    }

    /// <summary>Saves the rules as if a server had sent them in an earlier run.</summary>
    static void LoadRules()
    {
        foreach (var name in (string[])["FeatureInfo", "StrategiesInfo"])
            RunningGame.Current.Store.Set($"zvq_Key{name}_FeatureAndStrategyManager", GameUtils.ReadConfig($"{name}.json")!);
        Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
    }

    /// <summary>Shows a level with a banner, which the default configuration doesn't allow.</summary>
    static void PlayOverBanner(int level)
    {
        GameStart.BeginIn(SceneId.level_GamePlay, level);
        OnlineConfigStore.Instance.MergeJson(ConfigTableId.ads_banner, """{"enable":true,"level":0}""");
        AdMediationWrapper.Instance.Init();
        RunningGame.Current.Screen.After(.1f, NativeSdkBridge.LoadAds);
        RunningGame.Current.Screen.After(.2f, static () =>
        {
            NativeSdkBridge.RefreshBannerState();
            NativeSdkBridge.ShowBanner();
        });
    }

    static SimulatedDevice Device => (SimulatedDevice)RunningGame.Provided<IHostDevice>();

    static void Show(DeviceSheet sheet) => RunningGame.Current.Screen.Add(DeviceScreen.SheetOf(sheet));
}

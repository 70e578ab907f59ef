namespace Cubegrove.Game.Services;

/// <summary>The game's account at the ad service, read from content/config/AdAccount.json.</summary>
public sealed class AdAccount
{
    public string SdkKey = "", Platform = "";
    public string InterstitialUnit = "", RewardedUnit = "", BannerUnit = "";

    public static AdAccount Load()
    {
        var text = GameUtils.ReadConfig("AdAccount.json");
        return text != null && JsonUtil.TryDeserialize<AdAccount>(text) is { } account ? account : new();
    }
}

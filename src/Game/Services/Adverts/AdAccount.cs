namespace Cubegrove.Game.Services;

/// <summary>Whose adverts these are: content/config/AdAccount.json.</summary>
public sealed class AdAccount
{
    public string SdkKey = "", Platform = "";
    public string InterstitialUnit = "", RewardedUnit = "", BannerUnit = "";

    public static AdAccount Load() => GameUtils.ReadConfig("AdAccount.json") is { } text && JsonUtil.TryDeserialize<AdAccount>(text) is { } account ? account : new();
}

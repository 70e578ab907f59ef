using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>
/// Merges the copies of the player's data that servers send.
/// Each <see cref="Shared{T}"/> value decides whether it takes over the copy's value.
/// </summary>
partial class PlayerDataManager
{
    /// <summary>Merges data of the older server, which the phone delivers. Uploads each value that is higher on the device.</summary>
    public void MergeServerProgress(
        int gold, int preProp1, int preProp2, int preProp3, int gameProp1, int gameProp2, int gameProp3,
        int hasRate, int removeAds, int collectStars, int level)
    {
        Merge(uploadLarger: true, new()
        {
            ["Coin"] = gold,
            ["PreProp1"] = preProp1, ["PreProp2"] = preProp2, ["PreProp3"] = preProp3,
            ["Prop1"] = gameProp1, ["Prop2"] = gameProp2, ["Prop3"] = gameProp3,
            ["HasRating"] = hasRate, ["Remove_Ads"] = removeAds, ["CollectStars"] = collectStars, ["CurLevel"] = level,
        });
        var progress = ProgressManager.Instance;
        if (level < progress.currentLevelIndex)
            NativeSdkBridge.SaveCloudUserProgress(progress.currentLevelIndex, inventory.collectStarNum, progress.GetTotalStars());
    }

    /// <summary>Merges the end of the unlimited lives, which the phone delivers separately.</summary>
    public void MergeInfiniteLifeEnd(string end) => Merge(uploadLarger: true, new() { ["Life_Infinite"] = end });

    /// <summary>Merges the data received at log-in. Values that are higher on the device are kept.</summary>
    public void MergeCloudUserData(VantrelData copy) => Merge(uploadLarger: false, JsonUtil.ToObject(copy));

    static void Merge(bool uploadLarger, JsonObject copy) => RunningGame.Get<SharedValues>().Merge(copy, uploadLarger);
}

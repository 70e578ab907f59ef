using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
namespace Cubegrove.Game.Services;

/// <summary>Sends changes of the player's data to the older server, as small JSON objects.</summary>
partial class NativeSdkBridge
{
    public static void SaveCloudGoldCount(int coins) => SaveCloud(new() { ["GoldCount"] = coins });
    public static void SaveCloudRandomProp1(int count) => SaveCloud(new() { ["RandomProp1"] = count });
    public static void SaveCloudRandomProp2(int count) => SaveCloud(new() { ["RandomProp2"] = count });
    public static void SaveCloudRandomProp3(int count) => SaveCloud(new() { ["RandomProp3"] = count });
    public static void SaveCloudGameProp1(int count) => SaveCloud(new() { ["GameProp1"] = count });
    public static void SaveCloudGameProp2(int count) => SaveCloud(new() { ["GameProp2"] = count });
    public static void SaveCloudGameProp3(int count) => SaveCloud(new() { ["GameProp3"] = count });
    public static void SaveCloudHasRate(int flag) => SaveCloud(new() { ["HasRate"] = flag });
    public static void SaveCloudHasRemoveAds(int flag) => SaveCloud(new() { ["HasRemoveAds"] = flag });
    /// <summary>Saves the time at which unlimited lives end.</summary>
    public static void SaveCloudLifeTime(string end) => SaveCloud(new() { ["LifeTime"] = end });

    public static void SaveCloudUserProgress(int level, int starNumber, int starCount) =>
        SaveCloud(new() { ["UserProgress"] = level, ["StarNumber"] = starNumber, ["StarCount"] = starCount });

    public static void SaveCloudLevelStars(int levelIndex, int stars, int score) =>
        SaveCloud(new() { ["Level_StarCount"] = new JsonObject { [$"Level_{levelIndex:0000}"] = $"{levelIndex},{stars},{score}" } });

    static void SaveCloud(JsonObject changed) => CloudData.Instance.UpdateUser(JsonUtil.Serialize(changed));
}

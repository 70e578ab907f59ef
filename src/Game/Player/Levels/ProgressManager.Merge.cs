using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Exchanges the player's progress with the servers. In each level, the better result counts.</summary>
partial class ProgressManager
{
    public void UploadLevelStars(int index)
    {
        if (GetLevelInfo(index) is { } level) Upload(level);
    }

    static void Upload(LevelInfo level) => NativeSdkBridge.SaveCloudLevelStars(level.index, level.stars, level.bestScore);

    /// <summary>
    /// Merges results from a server, in the form "index,stars,score;…". Uploads each result that is better on the device.
    /// </summary>
    public void MergeServerLevelStars(string text)
    {
        var levelsOnServer = new HashSet<LevelInfo>();
        foreach (var entry in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (TryRead(entry, out var index, out var stars, out var score)) Merge(index, stars, score);
            else Log.Error($"The server's progress contains an invalid entry: {entry}");
        SaveStars();
        Save(scores);

        foreach (var level in levels)
            if (level.stars > 0 && !levelsOnServer.Contains(level)) Upload(level);

        void Merge(int index, int stars, int score)
        {
            if (GetLevelInfo(index) is not { } level) return;
            levelsOnServer.Add(level);
            if (stars < level.stars || score < level.bestScore) Upload(level);
            (level.stars, level.bestScore) = (Math.Max(level.stars, stars), Math.Max(level.bestScore, score));
        }
    }

    static bool TryRead(string entry, out int index, out int stars, out int score)
    {
        (index, stars, score) = (0, 0, 0);
        return entry.Split(',', StringSplitOptions.RemoveEmptyEntries) is [var first, var second, var third, ..]
            && int.TryParse(first, CultureInfo.InvariantCulture, out index)
            && int.TryParse(second, CultureInfo.InvariantCulture, out stars)
            && int.TryParse(third, CultureInfo.InvariantCulture, out score);
    }

    /// <summary>
    /// Restores the progress from a server that stores only the last won level and the total number of stars.
    /// Each won level gets one star; the first levels get the remaining ones.
    /// </summary>
    public void SetProgressWithStars(int lastPassed, int totalStars)
    {
        var passed = Sanitize(lastPassed + 1);
        var rest = Math.Max(totalStars, 0) - passed;
        for (var index = 0; index < passed; index++)
        {
            var stars = 1 + (index < rest ? 1 : 0) + (index < rest - passed ? 1 : 0);
            levels[index].stars = Math.Max(levels[index].stars, stars);
        }
        SaveStars();
    }

    /// <summary>Returns the results of all levels with stars, for a server that has none yet.</summary>
    public string BuildLevelStarsJson() => JsonUtil.Serialize(new JsonObject(
        from level in levels
        where level.stars > 0
        select KeyValuePair.Create($"Level_{level.index:0000}", (JsonNode?)$"{level.index},{level.stars},{level.bestScore}")));
}

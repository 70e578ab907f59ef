using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Player;

/// <summary>Progress goes to servers and comes back from them. In each level the better result counts.</summary>
partial class ProgressManager
{
    public void UploadLevelStars(int index)
    {
        if (GetLevelInfo(index) is { } level) Upload(level);
    }

    static void Upload(LevelInfo level) => NativeSdkBridge.SaveCloudLevelStars(level.index, level.stars, level.bestScore);

    /// <summary>"index,stars,score;…" A server that knows less hears what the device has.</summary>
    public void MergeServerLevelStars(string text)
    {
        var known = new HashSet<LevelInfo>();
        foreach (var entry in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
            if (TryRead(entry, out var index, out var stars, out var score)) Merge(index, stars, score);
            else Log.Error($"The server's progress holds something else than a level: {entry}");
        SaveStars();
        Save(scores);

        foreach (var level in levels)
            if (level.stars > 0 && !known.Contains(level)) Upload(level);

        void Merge(int index, int stars, int score)
        {
            if (GetLevelInfo(index) is not { } level) return;
            known.Add(level);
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

    /// <summary>A server that only knows the last level and the sum of stars: each level gets one, and the first ones get the rest.</summary>
    public void SetProgressWithStars(int lastPassed, int totalStars)
    {
        var passed = Sane(lastPassed + 1);
        var rest = Math.Max(totalStars, 0) - passed;
        for (var index = 0; index < passed; index++)
        {
            var stars = 1 + (index < rest ? 1 : 0) + (index < rest - passed ? 1 : 0);
            levels[index].stars = Math.Max(levels[index].stars, stars);
        }
        SaveStars();
    }

    /// <summary>Every level with stars, for a server that knows nothing yet.</summary>
    public string BuildLevelStarsJson() => JsonUtil.Serialize(new JsonObject(
        from level in levels
        where level.stars > 0
        select KeyValuePair.Create($"Level_{level.index:0000}", (JsonNode?)$"{level.index},{level.stars},{level.bestScore}")));
}

namespace Cubegrove.Game.Services;

/// <summary>A band of players: those for whom something lies between two numbers. Without them it holds nobody.</summary>
public sealed class FeatureMo
{
    public int id;
    public FeatureType featureType;
    /// <summary>The second one is outside.</summary>
    public double min = double.MaxValue, max = double.MinValue;
}

/// <summary>What the game does for players who are in several bands at once.</summary>
public sealed class StrategiesMo
{
    public int id;
    /// <summary>Numbers of bands. All of one set are enough.</summary>
    public int[]?[] require = [];
    public StrategyId[] strategies_id_list = [];
    /// <summary>The attribution service hears by this id that somebody belongs here.</summary>
    public string adjust = "";
}

/// <summary>
/// The rules by which players are told apart. They come from outside, and what ships with the game are their defaults:
/// content/config/FeatureInfo.json and StrategiesInfo.json.
/// </summary>
sealed class StrategyTemplates
{
    readonly Saved<string> lastFeatures = new("zvq_KeyFeatureInfo_FeatureAndStrategyManager"), lastStrategies = new("zvq_KeyStrategiesInfo_FeatureAndStrategyManager");

    public IReadOnlyList<FeatureMo> Features { get; private set; } = [];
    public IReadOnlyList<StrategiesMo> Strategies { get; private set; } = [];

    /// <summary>Until they are there. Without an answer from outside the last rules hold that could be read.</summary>
    public void Load()
    {
        if (Features.Count > 0 && Strategies.Count > 0) return;
        var country = CountryCheck.IsUS() ? "us" : "global";
        Features = Read<FeatureMo>("FeatureInfo.json", $"{country}_featureInfo", lastFeatures) ?? Features;
        Strategies = Read<StrategiesMo>("StrategiesInfo.json", $"{country}_strategiesInfo", lastStrategies) ?? Strategies;
        Log.Info($"行为特征模板，数量：{Features.Count}，策略模板，数量：{Strategies.Count}");
    }

    static T[]? Read<T>(string file, string key, Saved<string> last) where T : class
    {
        var text = RunningGame.Current.IsInsideEditor ? GameUtils.ReadConfig(file) : NativeSdkBridge.GetOnlineParam(key);
        if (string.IsNullOrEmpty(text)) text = last;
        if (text == "" || JsonUtil.TryDeserialize<T[]>(text) is not { } templates) return null;
        if (text != last) last.Value = text;
        return [.. templates.OfType<T>()];                   // whoever writes them may write "null", too
    }

    /// <summary>The defaults of the remote values. No thief comes to players in the USA.</summary>
    public static IEnumerable<(string Key, string Text)> Defaults()
    {
        string features = GameUtils.ReadConfig("FeatureInfo.json") ?? "", strategies = GameUtils.ReadConfig("StrategiesInfo.json") ?? "";
        var withoutThief = JsonUtil.TryDeserialize<StrategiesMo[]>(strategies) ?? [];
        foreach (var strategy in withoutThief) strategy.strategies_id_list = [.. strategy.strategies_id_list.Where(static id => id != StrategyId.thief)];
        return [("us_featureInfo", features), ("global_featureInfo", features), ("us_strategiesInfo", JsonUtil.Serialize(withoutThief)), ("global_strategiesInfo", strategies)];
    }

    /// <summary>The bands in which somebody is now.</summary>
    public int[] MatchFeatures(StrategyUserStats player) =>
        [.. from feature in Features where player.Measure(feature.featureType) is { } value && value >= feature.min && value < feature.max select feature.id];

    public StrategiesMo[] MatchStrategies(StrategyUserStats player)
    {
        var bands = MatchFeatures(player);
        return [.. Strategies.Where(strategy => strategy.require.Any(set => set?.All(bands.Contains) == true))];
    }
}

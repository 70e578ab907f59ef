namespace Cubegrove.Game.Services;

/// <summary>A group of players: those for whom a statistic is within a range. Without a range, nobody belongs to the group.</summary>
public sealed class FeatureMo
{
    public int id;
    public FeatureType featureType;
    /// <summary>Range of the statistic, including <see cref="min"/> and excluding <see cref="max"/>.</summary>
    public double min = double.MaxValue, max = double.MinValue;
}

/// <summary>A rule that selects strategies for players who belong to certain groups (<see cref="FeatureMo"/>) at the same time.</summary>
public sealed class StrategiesMo
{
    public int id;
    /// <summary>Sets of group ids. The player has to belong to all groups of at least one set.</summary>
    public int[]?[] require = [];
    public StrategyId[] strategies_id_list = [];
    /// <summary>Id of the event that is sent to the attribution service if the rule applies; may be empty.</summary>
    public string adjust = "";
}

/// <summary>
/// Rules that divide players into groups and assign strategies to them.
/// They come from the remote configuration, whose defaults are content/config/FeatureInfo.json and StrategiesInfo.json.
/// </summary>
sealed class StrategyTemplates
{
    readonly Saved<string> lastFeatures = new("zvq_KeyFeatureInfo_FeatureAndStrategyManager");
    readonly Saved<string> lastStrategies = new("zvq_KeyStrategiesInfo_FeatureAndStrategyManager");

    public IReadOnlyList<FeatureMo> Features { get; private set; } = [];
    public IReadOnlyList<StrategiesMo> Strategies { get; private set; } = [];

    /// <summary>Loads the rules, if they aren't loaded yet. Without an answer from the server, the last valid rules are used.</summary>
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
        return [.. templates.OfType<T>()];                   // the list may contain null entries
    }

    /// <summary>Defaults of the remote configuration. The thief event is removed for players in the USA.</summary>
    public static IEnumerable<(string Key, string Text)> Defaults()
    {
        string features = GameUtils.ReadConfig("FeatureInfo.json") ?? "", strategies = GameUtils.ReadConfig("StrategiesInfo.json") ?? "";
        var withoutThief = JsonUtil.TryDeserialize<StrategiesMo[]>(strategies) ?? [];
        foreach (var strategy in withoutThief)
            strategy.strategies_id_list = [.. strategy.strategies_id_list.Where(static id => id != StrategyId.thief)];
        return
        [
            ("us_featureInfo", features), ("global_featureInfo", features),
            ("us_strategiesInfo", JsonUtil.Serialize(withoutThief)), ("global_strategiesInfo", strategies),
        ];
    }

    /// <summary>Returns the ids of all groups to which the player belongs now.</summary>
    public int[] MatchFeatures(StrategyUserStats player) =>
        [
            .. from feature in Features
               where player.Measure(feature.featureType) is { } value && value >= feature.min && value < feature.max
               select feature.id,
        ];

    /// <summary>Returns the rules that apply to the player.</summary>
    public StrategiesMo[] MatchStrategies(StrategyUserStats player)
    {
        var groups = MatchFeatures(player);
        return [.. Strategies.Where(strategy => strategy.require.Any(set => set?.All(groups.Contains) == true))];
    }
}

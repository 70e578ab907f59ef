namespace Cubegrove.Game.Services;

/// <summary>
/// Measures how the player plays, and adapts the game to it, for example with easier levels or fewer adverts.
/// Each such adaptation is a strategy (<see cref="StrategyId"/>).
/// </summary>
public sealed partial class FeatureAndStrategyManager : IMapPreparation
{
    const float SecondsPerMinute = 60;

    readonly StrategyTemplates templates = new();
    /// <summary>Ids of the rules that were reported to the attribution service today.</summary>
    readonly SavedSet<string> sentTemplateIds = new("zvq_KeyMessageHasSend_FeatureAndStrategyManager");
    readonly NewDay newDay = new("zvq_KeyLastOpenTime_FeatureAndStrategyManager");
    StrategyId[] activeStrategies = [];

    public static FeatureAndStrategyManager Instance => RunningGame.Get<FeatureAndStrategyManager>();

    public StrategyUserStats mUserInfo { get; } = new();

    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        ResetDailyCounters();
        RunningGame.Current.Screen.Run(CountMinutes());
    }

    IEnumerator<Wait> CountMinutes()
    {
        while (true)
        {
            yield return Wait.Seconds(SecondsPerMinute);
            mUserInfo.TotalPlayTime.Value++;
            mUserInfo.TodayPlayTime.Value++;
        }
    }

    void IMapPreparation.PrepareForMap()
    {
        templates.Load();
        ResetDailyCounters();
        RefreshUserCategories();
    }

    void ResetDailyCounters()
    {
        var lastDay = newDay.Last;
        if (!newDay.Begins()) return;
        sentTemplateIds.Clear();
        (mUserInfo.TodayPlayTime.Value, mUserInfo.PassLvToday.Value, mUserInfo.SeriesWinNum.Value) = (0, 0, 0);
        mUserInfo.SeriesOpenNum.Value = Clock.Now - lastDay > TimeSpan.FromDays(1) ? 1 : mUserInfo.SeriesOpenNum + 1;
        mUserInfo.TotalOpenNum.Value++;
        AnalyticsSdkBridge.UserSet(new() { ["total_login"] = mUserInfo.TotalOpenNum.Value });
    }

    /// <summary>Returns whether this strategy applies to the player.</summary>
    public bool HasActiveStrategy(StrategyId strategy) => activeStrategies.Contains(strategy);

    /// <summary>
    /// Selects the strategies whose rules match the player. Reports all matching rules to analytics.
    /// Those that match for the first time today are also reported to the attribution service.
    /// </summary>
    public void RefreshUserCategories()
    {
        var matched = templates.MatchStrategies(mUserInfo);
        activeStrategies = [.. matched.SelectMany(static template => template.strategies_id_list).Distinct()];
        foreach (var template in matched)
            if (sentTemplateIds.Add($"{template.id}") && template.adjust != "") NativeSdkBridge.SendAdjustEvent(template.adjust);
        ChooseDifficultyId();
        if (RunningGame.Current.IsInsideEditor) Log.Info(DescribeUserInfo());
        if (matched.Length == 0) return;
        var category = string.Concat(matched.Select(static template => $"{template.id},"));
        AnalyticsSdkBridge.UserSet(new() { ["user_category"] = category });
    }
}

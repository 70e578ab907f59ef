using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of the Christmas and New Year series. They don't begin while an <see cref="IExclusiveEvent"/>
/// runs, and report to analytics how often their windows were shown and their prizes won.
/// </summary>
public abstract class WinterSeriesManager(
    string prefix, string name, string openedKey, string newDayKey, string completeTimesKey, params EventDate[] days)
    : SeriesManager(prefix, name, openedKey, Goods.Of(rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, lifeMinutes: 30), days)
{
    readonly Saved<int> completeTimes = new(completeTimesKey);
    readonly ShowCounter showCounter = new($"{prefix}_KeyPopCount_{name}", newDayKey);

    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();

    protected override void Reset()
    {
        base.Reset();
        showCounter.Clear();
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid) showCounter.BeginDay();
    }

    /// <summary>Called when the event's window is shown.</summary>
    public void IncrementPopCount()
    {
        if (showCounter.Add() == 1) AdjustEventTable.TrackMoment("series_shown");
        AnalyticsSdkBridge.TrackEvent("without_fail_act_show", new() { ["ui_show_time_today"] = showCounter.Count });
    }

    protected override void OnClaimed()
    {
        completeTimes.Value++;
        AnalyticsSdkBridge.TrackEvent("without_fail_act_finish", new()
        {
            ["ui_show_time_today"] = showCounter.Count,
            ["act_finish_count"] = completeTimes.Value,
        });
    }
}

/// <summary>Christmas series, in the ten days up to Christmas. Not released yet.</summary>
public sealed class SeriesPushLvManager() : WinterSeriesManager(
    "zvq", "SeriesPushLvManager", "zvq_KeyOpenStatus_SeriesPushLvManager_20200918", "zvq_KeyPopCountResetTime_SeriesPushLvManager",
    "zvq_KeyCompleteTimes_SeriesPushLvManager_20221014", EventDate.EachDay(2022, 12, first: 16, last: 25, "veko_SeriesPushLv_2022_12_"))
{
    public static SeriesPushLvManager Instance => RunningGame.Get<SeriesPushLvManager>();
}

/// <summary>New Year series, which begins when the Christmas series ends. Not released yet.</summary>
public sealed class SeriesPushLvNewYear2023Manager() : WinterSeriesManager(
    "nuxoMap", "SeriesPushLv_NewYear_2023",
    "veko_KeyOpenStatus_SeriesPushLv_NewYear_2023_20200917", "veko_KeyPopCountResetTime_SeriesPushLv_NewYear_2023",
    "veko_KeyCompleteTimes_SeriesPushLv_NewYear_2023_20221014",
    [
        .. EventDate.EachDay(2022, 12, first: 26, last: 31, "veko_SeriesPushLv_2022_12_"),
        .. EventDate.EachDay(2023, 1, first: 1, last: 3, "veko_SeriesPushLv_2023_1_"),
    ]), ILevelEntrySource
{
    public static SeriesPushLvNewYear2023Manager Instance => RunningGame.Get<SeriesPushLvNewYear2023Manager>();

    Festival ILevelEntrySource.Festival => Festival.NewYear;
    string ILevelEntrySource.Picture => "series/rocket";

    int? ILevelEntrySource.SecondsLeft => GetRemainingSeconds() is >= 0 and var seconds ? seconds : null;

    void ILevelEntrySource.OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<SeriesPushLv_NewYear_2023_Window>();
    }
}

using Cubegrove.Game.Rewards;
namespace Cubegrove.Game.Events;

/// <summary>Five in a row, in the two weeks before Thanksgiving.</summary>
public sealed class ThanksgivingSeriesManager() : SeriesManager(
    "zvq", nameof(ThanksgivingSeriesManager), "zvq_KeyOpenStatus_ThanksgivingSeriesManager_20201026", Goods.Of(coins: 100, lifeMinutes: 30),
    EventDate.Days(2020, 11, 16, 29, "zvq_SeriesPushLv_2020_11_"))
{
    public static ThanksgivingSeriesManager Instance => RunningGame.Get<ThanksgivingSeriesManager>();
}

/// <summary>Whether players are told that it is coming.</summary>
public sealed class ThanksgivingSeriesNoticeManager() : DatedEventManager(
    "zvq_KeyIsValid_ThanksgivingSeriesNoticeManager", "zvq_KeyEndTime_ThanksgivingSeriesNoticeManager", "zvq_KeyOpenRecord_ThanksgivingSeriesNoticeManager",
    new EventDate("zvq_SeriesPushLvNotice_ID_2020_11_9_to_11_15", new(new(2020, 11, 9), new(2020, 11, 15, 23, 59, 59))))
{
    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() { }
}

using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Event in the two weeks before Thanksgiving, with a prize each day for five levels won in a row. Not released yet.</summary>
public sealed class ThanksgivingSeriesManager() : SeriesManager(
    "zvq", "ThanksgivingSeriesManager", "zvq_KeyOpenStatus_ThanksgivingSeriesManager_20201026", Goods.Of(coins: 100, lifeMinutes: 30),
    EventDate.EachDay(2020, 11, first: 16, last: 29, "zvq_SeriesPushLv_2020_11_"))
{
    public static ThanksgivingSeriesManager Instance => RunningGame.Get<ThanksgivingSeriesManager>();
}

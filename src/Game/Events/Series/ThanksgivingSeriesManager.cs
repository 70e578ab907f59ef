using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

/// <summary>Series of five wins in the two weeks before Thanksgiving.</summary>
public sealed class ThanksgivingSeriesManager() : SeriesManager(
    "zvq", "ThanksgivingSeriesManager", "zvq_KeyOpenStatus_ThanksgivingSeriesManager_20201026", Goods.Of(coins: 100, lifeMinutes: 30),
    EventDate.Each(2020, 11, 16, 29, "zvq_SeriesPushLv_2020_11_"))
{
    public static ThanksgivingSeriesManager Instance => RunningGame.Get<ThanksgivingSeriesManager>();
}

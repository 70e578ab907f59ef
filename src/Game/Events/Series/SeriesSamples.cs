namespace Cubegrove.Game.Events;

sealed class SeriesSamples : Samples
{
    public SeriesSamples()
    {
        Window<ThanksgivingSeriesWindow>(before: static () => Begin(ThanksgivingSeriesManager.Instance, wins: 3));
        Window<SeriesPushLvWindow>(before: static () => Begin(SeriesPushLvManager.Instance, wins: 2));
        Window<SeriesPushLvWindow>(variant: "Prize", before: static () => Begin(SeriesPushLvManager.Instance, wins: 5));
        Window<SeriesPushLv_NewYear_2023_Window>(before: static () => Begin(SeriesPushLvNewYear2023Manager.Instance, wins: 4));
        Window<SeriesPushLv_NewYear_2023_Window>(variant: "Taken", before: static () =>
        {
            Begin(SeriesPushLvNewYear2023Manager.Instance, wins: 6);
            SeriesPushLvNewYear2023Manager.Instance.ClaimPrize();
        });
        Window<ThanksgivingSeriesNoticeWindow>();
        Window<SeriesPushLvNoticeWindow>();
    }

    static void Begin(SeriesManager series, int wins)
    {
        EventGate.Open();
        EventSamples.Unlock();
        series.BeginNow(hours: 9);
        for (var i = 0; i < wins; i++) ((ILevelWonListener)series).OnLevelWon(3);
    }
}

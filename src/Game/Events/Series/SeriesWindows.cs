namespace Cubegrove.Game.Events;

/// <summary>A long table that is laid.</summary>
public sealed class ThanksgivingSeriesWindow() : SeriesWindow("ThanksgivingSeriesTitle", "ThanksgivingSeriesDesc", "YouDoIt", "harvest", ThanksgivingSeriesManager.Instance);

/// <summary>The lamps of a Christmas tree.</summary>
public sealed class SeriesPushLvWindow() : WinterSeriesWindow("LightUpChrismasTree", "LightUpChrismasTreeDesc", "tree", SeriesPushLvManager.Instance);

/// <summary>Rockets over a town.</summary>
public sealed class SeriesPushLv_NewYear_2023_Window() : WinterSeriesWindow("LightingFireworks", "LightFireWorksDesc", "fireworks", SeriesPushLvNewYear2023Manager.Instance);

public abstract class WinterSeriesWindow(string title, string desc, string picture, WinterSeriesManager series) : SeriesWindow(title, desc, "SeriesPushLvHasGetPrize", picture, series)
{
    protected override void OnShown()
    {
        base.OnShown();
        series.IncrementPopCount();
    }
}

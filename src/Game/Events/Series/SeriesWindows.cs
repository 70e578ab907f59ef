namespace Cubegrove.Game.Events;

/// <summary>Window of the Thanksgiving series. The picture shows a long table that is being laid.</summary>
public sealed class ThanksgivingSeriesWindow()
    : SeriesWindow("ThanksgivingSeriesTitle", "ThanksgivingSeriesDesc", "YouDoIt", "harvest", ThanksgivingSeriesManager.Instance);

/// <summary>Window of the Christmas series. The picture shows a tree whose lamps are being lit.</summary>
public sealed class SeriesPushLvWindow()
    : WinterSeriesWindow("LightUpChrismasTree", "LightUpChrismasTreeDesc", "tree", SeriesPushLvManager.Instance);

/// <summary>Window of the New Year series. The picture shows fireworks over a town.</summary>
public sealed class SeriesPushLv_NewYear_2023_Window()
    : WinterSeriesWindow("LightingFireworks", "LightFireWorksDesc", "fireworks", SeriesPushLvNewYear2023Manager.Instance);

/// <summary>Base of the windows of the Christmas and New Year series, which count how often they were shown.</summary>
public abstract class WinterSeriesWindow(string title, string desc, string picture, WinterSeriesManager series)
    : SeriesWindow(title, desc, "SeriesPushLvHasGetPrize", picture, series)
{
    protected override void OnShown()
    {
        base.OnShown();
        series.IncrementPopCount();
    }
}

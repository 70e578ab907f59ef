namespace Cubegrove.Game.Events;

/// <summary>Announces the Thanksgiving series, an event for levels won in a row, before it begins.</summary>
public sealed class ThanksgivingSeriesNoticeManager() : NoticeManager(
    "ThanksgivingSeriesNoticeManager", new("zvq_SeriesPushLvNotice_ID_2020_11_9_to_11_15", new(2020, 11, 9), new(2020, 11, 15)));

/// <summary>Announces the Christmas and New Year series before they begin.</summary>
public sealed class SeriesPushLvNoticeManager() : NoticeManager(
    "SeriesPushLvNoticeManager",
    new("veko_SeriesPushLvNotice_ID_2022_12_12_to_12_15", new(2022, 12, 12), new(2022, 12, 15)),
    prefix: "veko")
{
    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();
}

/// <summary>Window that announces the Thanksgiving series.</summary>
public sealed class ThanksgivingSeriesNoticeWindow() : NoticeWindow(
    "ThanksgivingSeriesTitle", "ThanksgivingSeriesDesc",
    new Picture("series/harvest-5") { Width = 500 }, ThanksgivingSeriesManager.Instance.Days);

/// <summary>Window that announces the Christmas series.</summary>
public sealed class SeriesPushLvNoticeWindow() : NoticeWindow(
    "LightUpChrismasTree", "LightUpChrismasTreeNoticeDesc",
    new Picture("series/tree-5") { Width = 500 }, SeriesPushLvManager.Instance.Days);

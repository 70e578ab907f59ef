namespace Cubegrove.Game.Events;

/// <summary>Runs on the days on which the September bell contests are announced.</summary>
public sealed class CollectActivityNoticeManager() : NoticeManager(
    "CollectActivityNoticeManager", new("zvq_CollectActivityNotice_2023_9_6_to_9_7", new(2023, 9, 6), new(2023, 9, 7)))
{
    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();
}

/// <summary>Runs on the days on which the November bell contests are announced.</summary>
public sealed class ThanksgivingCollectNoticeManager() : NoticeManager(
    "ThanksgivingCollectNoticeManager", new("zvq_Notice_ID_2020_11_18_to_11_19", new(2020, 11, 18), new(2020, 11, 19)));

/// <summary>
/// Base of windows that explain a bell contest to players without bells. Closing the window also ends a contest whose time is up, and
/// begins the next one if it is due.
/// </summary>
public abstract class BellNoticeWindow(string title, string description, string picture, BellContestManager contest, string days)
    : NoticeWindow(title, description, picture, days)
{
    protected override void OnShown() => contest.ShowCounter.Add();

    protected override void OnClose()
    {
        contest.Renew();
        base.OnClose();
    }
}

public sealed class CollectActivityNoticeWindow() : BellNoticeWindow(
    "CollectAnchors", "CollectAnchorsDesc", "collect/anchor", CollectActivityManager.Instance, CollectActivityManager.Instance.Days);

public sealed class CollectActivityNotice_NewYear_2023() : BellNoticeWindow(
    "FireWorksCollect", "FireWorksCollectDesc", "collect/fireworks",
    CollectActivityNewYear2023Manager.Instance, CollectActivityNewYear2023Manager.Instance.Days);

public sealed class ThanksgivingCollectNoticeWindow() : BellNoticeWindow(
    "CollectCranberry", "CollectCranberryDesc", "collect/basket", ThanksgivingCollectManager.Instance, days: "");

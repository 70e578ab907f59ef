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

// Explanations for players who have no bells yet. Closing the window ends a contest whose time is up, and may begin the next one.

public sealed class CollectActivityNoticeWindow() : NoticeWindow(
    "CollectAnchors", "CollectAnchorsDesc", "collect/anchor", CollectActivityManager.Instance.Days)
{
    protected override void OnShown() => CollectActivityManager.Instance.ShowCounter.Add();

    protected override void OnClose()
    {
        CollectActivityManager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class CollectActivityNotice_NewYear_2023() : NoticeWindow(
    "FireWorksCollect", "FireWorksCollectDesc", "collect/fireworks", CollectActivityNewYear2023Manager.Instance.Days)
{
    protected override void OnShown() => CollectActivityNewYear2023Manager.Instance.ShowCounter.Add();

    protected override void OnClose()
    {
        CollectActivityNewYear2023Manager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class ThanksgivingCollectNoticeWindow() : NoticeWindow("CollectCranberry", "CollectCranberryDesc", "collect/basket")
{
    protected override void OnShown() => ThanksgivingCollectManager.Instance.ShowCounter.Add();

    protected override void OnClose()
    {
        ThanksgivingCollectManager.Instance.Renew();
        base.OnClose();
    }
}

namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that the bells of September are coming.</summary>
public sealed class CollectActivityNoticeManager() : DatedEventManager(
    "zvq_KeyIsValid_CollectActivityNoticeManager", "zvq_KeyEndTime_CollectActivityNoticeManager", "zvq_KeyOpenRecord_CollectActivityNoticeManager",
    new EventDate("zvq_CollectActivityNotice_2023_9_6_to_9_7", new(new(2023, 9, 6), new(2023, 9, 7, 23, 59, 59))))
{
    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();
    protected override void Reset() { }
}

/// <summary>The same for those of November.</summary>
public sealed class ThanksgivingCollectNoticeManager() : DatedEventManager(
    "zvq_KeyIsValid_ThanksgivingCollectNoticeManager", "zvq_KeyEndTime_ThanksgivingCollectNoticeManager", "zvq_KeyOpenRecord_ThanksgivingCollectNoticeManager",
    new EventDate("zvq_Notice_ID_2020_11_18_to_11_19", new(new(2020, 11, 18), new(2020, 11, 19, 23, 59, 59))))
{
    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() { }
}

/// <summary>For who has no bell yet. Whoever leaves may let the next days begin.</summary>
public sealed class CollectActivityNoticeWindow() : NoticeWindow("CollectAnchors", "CollectAnchorsDesc", "collect/anchor", "9.8~9.17")
{
    protected override void OnShown() => CollectActivityManager.Instance.CountShowing();

    protected override void OnClose()
    {
        CollectActivityManager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class CollectActivityNotice_NewYear_2023() : NoticeWindow("FireWorksCollect", "FireWorksCollectDesc", "collect/fireworks", "12.26~1.3")
{
    protected override void OnClose()
    {
        CollectActivityNewYear2023Manager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class ThanksgivingCollectNoticeWindow() : NoticeWindow("CollectCranberry", "CollectCranberryDesc", "collect/basket")
{
    protected override void OnClose()
    {
        ThanksgivingCollectManager.Instance.Renew();
        base.OnClose();
    }
}

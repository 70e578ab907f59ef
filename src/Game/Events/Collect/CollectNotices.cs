namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that the bells of September are coming.</summary>
public sealed class CollectActivityNoticeManager() : NoticeManager(
    "CollectActivityNoticeManager", new("zvq_CollectActivityNotice_2023_9_6_to_9_7", new(2023, 9, 6), new(2023, 9, 7)))
{
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();
}

/// <summary>Announces the bells of November.</summary>
public sealed class ThanksgivingCollectNoticeManager() : NoticeManager(
    "ThanksgivingCollectNoticeManager", new("zvq_Notice_ID_2020_11_18_to_11_19", new(2020, 11, 18), new(2020, 11, 19)));

/// <summary>For who has no bell yet. Whoever leaves may let the next days begin.</summary>
public sealed class CollectActivityNoticeWindow() : NoticeWindow("CollectAnchors", "CollectAnchorsDesc", "collect/anchor", CollectActivityManager.Instance.Days)
{
    protected override void OnShown() => CollectActivityManager.Instance.Showings.Add();

    protected override void OnClose()
    {
        CollectActivityManager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class CollectActivityNotice_NewYear_2023() : NoticeWindow("FireWorksCollect", "FireWorksCollectDesc", "collect/fireworks", CollectActivityNewYear2023Manager.Instance.Days)
{
    protected override void OnShown() => CollectActivityNewYear2023Manager.Instance.Showings.Add();

    protected override void OnClose()
    {
        CollectActivityNewYear2023Manager.Instance.Renew();
        base.OnClose();
    }
}

public sealed class ThanksgivingCollectNoticeWindow() : NoticeWindow("CollectCranberry", "CollectCranberryDesc", "collect/basket")
{
    protected override void OnShown() => ThanksgivingCollectManager.Instance.Showings.Add();

    protected override void OnClose()
    {
        ThanksgivingCollectManager.Instance.Renew();
        base.OnClose();
    }
}

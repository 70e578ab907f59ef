namespace Cubegrove.Game.Events;

/// <summary>Announces the Halloween trail before it begins.</summary>
public sealed class MotherDayPushLvNoticeManager() : NoticeManager(
    "MotherDayPushLvNoticeManager", new("zvq_MotherDayPushLv_Notice_ID_2020_10_19_10_22", new(2020, 10, 19), new(2020, 10, 22)))
{
    public static MotherDayPushLvNoticeManager Instance => RunningGame.Get<MotherDayPushLvNoticeManager>();
}

/// <summary>Window that announces the Halloween trail.</summary>
public sealed class MotherDayPushLvNoticeWindow()
    : NoticeWindow("HallowPushLvTitle", "HallowPushLvDesc", "trail/entry-large", MotherDayPushLvManager.Instance.Days);

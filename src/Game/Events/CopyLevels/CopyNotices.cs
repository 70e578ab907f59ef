namespace Cubegrove.Game.Events;

/// <summary>Runs on the days on which the Father's Day event is announced. Released, unlike the event itself.</summary>
public sealed class FatherDayCopyNoticeManager() : NoticeManager(
    "FatherDayCopyNoticeManager", new("zvq_FatherDayCopyNotice_ID_2020_6_10_6_13", new(2020, 6, 10), new(2020, 6, 13)))
{
    public static FatherDayCopyNoticeManager Instance => RunningGame.Get<FatherDayCopyNoticeManager>();

    protected override int FirstLevel => 0;
}

/// <summary>Runs on the days on which the summer event is announced.</summary>
public sealed class SummerDayCopyNoticeManager() : NoticeManager(
    "SummerDayCopyNoticeManager", new("zvq_SummerDayCopyNotice_ID_2020_6_29_to_7_2", new(2020, 6, 29), new(2020, 7, 2)));

public sealed class FatherDayCopyNoticeWindow() : NoticeWindow(
    "CollectFlowers", "FatherCopyFlowerDesc", "copy/garden", FatherDayCopyManager.Instance.Days);

public sealed class SummerDayCopyNoticeWindow() : NoticeWindow("SummerDay", "SummerCopyDesc", "copy/seaside");

public sealed class IndependenceCopyNoticeWindow() : NoticeWindow("IndependenceDay", "SummerCopyDesc", "copy/fireworks");

public sealed class MotherDayCopyNoticeWindow() : NoticeWindow(
    "HardLevelsChallenge", "HardLevelsChallengeDesc", "copy/nut", MotherDayCopyManager.Instance.Days);

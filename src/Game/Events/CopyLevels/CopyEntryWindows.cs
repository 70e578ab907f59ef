namespace Cubegrove.Game.Events;

// What the ways of the holidays are about: an invitation while they are open, a notice before.

public sealed class FatherDayCopyEntryWindow() : CopyEntryWindow("CollectFlowers", "FatherCopyFlowerDesc", "copy/garden-card", FatherDayCopyManager.Instance);

public sealed class SummerDayCopyEntryWindow() : CopyEntryWindow("SummerDay", "SummerCopyDesc", "copy/seaside-card", SummerDayCopyManager.Instance);

public sealed class IndependenceCopyEntryWindow() : CopyEntryWindow("IndependenceDay", "SummerCopyDesc", "copy/fireworks-card", SummerDayCopyManager.Instance);

public abstract class CopyEntryWindow : InvitationWindow
{
    private protected CopyEntryWindow(string title, string rules, string picture, CopyLevelManager owner) : base(title, picture, owner) => Rules = rules;

    protected override string Rules { get; }
    protected override string Play => base.Play == "Play" ? "MotherDayPushLvPlay" : base.Play;
}

public sealed class FatherDayCopyNoticeWindow() : NoticeWindow("CollectFlowers", "FatherCopyFlowerDesc", "copy/garden", "6.14~6.21");

public sealed class SummerDayCopyNoticeWindow() : NoticeWindow("SummerDay", "SummerCopyDesc", "copy/seaside");

public sealed class IndependenceCopyNoticeWindow() : NoticeWindow("IndependenceDay", "SummerCopyDesc", "copy/fireworks");

public sealed class MotherDayCopyNoticeWindow() : NoticeWindow("HardLevelsChallenge", "HardLevelsChallengeDesc", "copy/nut", MotherDayCopyManager.Dates);

namespace Cubegrove.Game.Events;

public sealed class FatherDayCopyEntryWindow() : CopyEntryWindow(
    "CollectFlowers", "FatherCopyFlowerDesc", "copy/garden-card", FatherDayCopyManager.Instance);

public sealed class SummerDayCopyEntryWindow() : CopyEntryWindow(
    "SummerDay", "SummerCopyDesc", "copy/seaside-card", SummerDayCopyManager.Instance);

public sealed class IndependenceCopyEntryWindow() : CopyEntryWindow(
    "IndependenceDay", "SummerCopyDesc", "copy/fireworks-card", SummerDayCopyManager.Instance);

/// <summary>Base of windows that explain a holiday event with levels of its own, and lead to its map.</summary>
public abstract class CopyEntryWindow : InvitationWindow
{
    private protected CopyEntryWindow(string title, string rules, string picture, CopyLevelManager owner)
        : base(title, picture, owner, GameUtils.FormatTimeLeftWithHours) => Rules = rules;

    protected override string Rules { get; }
    /// <summary>Says "Let's go!" instead of "Play", because the button opens a map and not a level.</summary>
    protected override string PlayTextKey => base.PlayTextKey == "Play" ? "MotherDayPushLvPlay" : base.PlayTextKey;
}

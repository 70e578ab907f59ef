using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Buttons for the three boosters that the player can select before a level starts. Used in the windows before and after a level.
/// </summary>
public sealed class BoosterSlots : Flow
{
    /// <summary>Zero-based index of the level that introduces these boosters.</summary>
    public const int FirstLevel = 6;

    /// <summary>True once the player has reached the level that introduces boosters.</summary>
    public static bool AreUnlocked => ProgressManager.Instance.currentLevelIndex >= FirstLevel;

    public static readonly PrizeKind[] Kinds = [PrizeKind.prop_RandomPosRocket, PrizeKind.prop_RandomPosBomb, PrizeKind.prop_RandomPosBall];

    readonly BoosterSlotRecord[] records = [.. Kinds.Select(static kind => new BoosterSlotRecord(kind))];
    readonly Slot[] mPropList = Many<Slot>(Kinds.Length);

    public BoosterSlots() : base(down: false) => this.Gap(Large).With(mPropList);

    /// <summary>Raised when the player taps a booster but has none of them.</summary>
    public event Action<PrizeKind>? MissingTapped;
    public event Action? Tapped;

    public IEnumerable<PrizeKind> Chosen => from record in records where IsChosen(record) select record.kind;

    /// <summary>Selects only the boosters that the player can use for free for a limited time.</summary>
    public void Reset()
    {
        foreach (var record in records) (record.selected, record.isFree) = (false, false);
        Refresh();
    }

    /// <summary>Selects a booster that the player has just bought.</summary>
    public void Select(PrizeKind bought)
    {
        foreach (var record in records) record.selected |= record.kind == bought;
        Refresh();
    }

    public void Refresh()
    {
        foreach (var record in records) (record.selected, record.isFree) = (IsChosen(record), GetFreeSeconds(record.kind) > 0);
        foreach (var (slot, record) in mPropList.Zip(records)) Show(slot, record);
    }

    /// <summary>
    /// A booster is selected when its free time begins, for example after a purchase, and deselected when it ends, because the player may
    /// not want to spend his own. He can change both.
    /// </summary>
    static bool IsChosen(BoosterSlotRecord record)
    {
        var isFree = GetFreeSeconds(record.kind) > 0;
        return isFree == record.isFree ? record.selected : isFree;
    }

    /// <summary>Shows a free booster even before boosters are unlocked, because the player may have bought it.</summary>
    static void Show(Slot slot, BoosterSlotRecord record)
    {
        slot.IsSelected = false;
        var seconds = GetFreeSeconds(record.kind);
        if (!AreUnlocked && seconds <= 0)
        {
            slot.Lock(FirstLevel + 1);
            return;
        }
        var picture = GameUtils.GetBoosterSpriteName(record.kind);
        if (seconds > 0) slot.ShowFree(picture, FormatFreeTime(seconds));
        else slot.Show(picture, PlayerDataManager.Instance.inventory.CountOf(record.kind));
        slot.IsSelected = record.selected;
    }

    /// <summary>Players can buy hundreds of hours. A countdown with more than two digits for them would cover the next booster.</summary>
    static string FormatFreeTime(int seconds)
    {
        const int longestCountdown = 100 * 3600;
        return seconds < longestCountdown ? GameUtils.FormatSeconds(seconds) : GameUtils.FormatTimeLeft(seconds);
    }

    /// <summary>True if the player can use a booster of this kind, because he owns some or because they are free for him now.</summary>
    public static bool Has(PrizeKind kind) => GetFreeSeconds(kind) > 0 || PlayerDataManager.Instance.inventory.CountOf(kind) > 0;

    /// <summary>
    /// Boosters that the player can use for free now. A level begins with all of them if it starts without the window in which the player
    /// selects boosters.
    /// </summary>
    public static IEnumerable<PrizeKind> Free => Kinds.Where(static kind => GetFreeSeconds(kind) > 0);

    static int GetFreeSeconds(PrizeKind kind) => ReturnRewardManager.Instance.GetEntryValue(kind);

    protected override void OnCreated()
    {
        foreach (var (slot, record) in mPropList.Zip(records)) slot.Clicked += () => OnTapped(record);
    }

    void OnTapped(BoosterSlotRecord record)
    {
        PlayClick();
        if (!Has(record.kind) && !record.selected) MissingTapped?.Invoke(record.kind);
        else record.selected = !record.selected;
        Refresh();
        Tapped?.Invoke();
    }

    protected override void OnShown() => Every(1, Refresh);
}

sealed class BoosterSlotRecord(PrizeKind kind)
{
    public readonly PrizeKind kind = kind;
    public bool selected;
    /// <summary>True if the booster was free when the window was last updated.</summary>
    public bool isFree;
}

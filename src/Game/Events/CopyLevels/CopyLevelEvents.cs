using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Father's Day event: thirty levels in a garden, with one chest. Not released yet.</summary>
public sealed class FatherDayCopyManager() : CopyLevelManager(
    "zvq_KeyIsValid_FatherDayCopyManager", "zvq_KeyEndTime_FatherDayCopyManager", "zvq_KeyOpenStatus_FatherDayCopyManager",
    "zvq_KeyGetPrizeCount_FatherDayCopyManager", "zvq_KeyStarNum_FatherDayCopyManager",
    new("zvq_FatherDayCopy_2020_6_14_to_21", new(2020, 6, 14), new(2020, 6, 21)),
    LevelKind.father_day_level, levels: 30, firstFile: 10001), IHomeEntrySource
{
    public static FatherDayCopyManager Instance => RunningGame.Get<FatherDayCopyManager>();

    public override string MapWindow => nameof(FatherDayCopyWindow);
    public override IReadOnlyList<CopyChest> Chests { get; } = CopyLevelEvents.OneChest;
    private protected override CopyMoments Moments { get; } = new("zvq_key_father_day_copy_fail_")
    {
        Begun = "father_copy_begun", FirstChest = "father_copy_chest", ChestOpened = "",
    };

    // ---- on the home screen, also while the event is only announced

    static FatherDayCopyNoticeManager Notice => FatherDayCopyNoticeManager.Instance;

    HomeSign? IHomeEntrySource.Sign =>
        IsValid ? new("copy/garden", GetRemainingSeconds()) { HasAlert = CanClaimPrize }
        : Notice.IsValid ? new("copy/garden", null)
        : null;

    void IHomeEntrySource.OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<FatherDayCopyEntryWindow>(static window => window.Setup(ShowMap));
        else if (Notice.IsValid && !EventGate.TellIfLocked(shownLevel: int.MaxValue)) PanelHelper.ShowPanel<FatherDayCopyNoticeWindow>();

        static void ShowMap() => PanelHelper.ShowPanel<FatherDayCopyWindow>();
    }
}

/// <summary>Mother's Day event: sixteen hard levels with five chests. Not released yet.</summary>
public sealed class MotherDayCopyManager() : CopyLevelManager(
    "veko_KeyIsValid_MotherDayCopyManager", "veko_KeyEndTime_MotherDayCopyManager", "veko_KeyOpenStatus_MotherDayCopyManager",
    "veko_KeyGetPrizeCount_MotherDayCopyManager", "veko_KeyStarNum_MotherDayCopyManager",
    new("veko_MotherDayCopy_2023_5_1_to_5_14", new(2023, 5, 1), new(2023, 5, 14)),
    LevelKind.mother_day_level, levels: 16, firstFile: 10001, LevelDifficulty.hard), ILevelEntrySource
{
    public static MotherDayCopyManager Instance => RunningGame.Get<MotherDayCopyManager>();

    public override string MapWindow => nameof(MotherDayCopyWindow);
    public override IReadOnlyList<CopyChest> Chests { get; } =
    [
        new(0, Goods.Of(coins: 100)),
        new(2, Goods.Of(coins: 100, rockets: 1, bombs: 1, colourBalls: 1)),
        new(5, Goods.Of(coins: 100, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        new(9, Goods.Of(coins: 200, rockets: 1, bombs: 1, colourBalls: 1)),
        new(15, Goods.Of(coins: 200, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
    ];
    public override bool CountsStars => false;
    protected override bool EndsWithChest => false;
    private protected override CopyMoments Moments { get; } = new(
        "veko_key_mother_day_copy_fail_", EnterKey: "veko_first_enter_mother_day_copy", ChestOpened: "gift_opened");

    bool ILevelEntrySource.IsAvailable => IsValid;
    string ILevelEntrySource.Picture => "copy/nut";
    void ILevelEntrySource.OnTapped() => PanelHelper.ShowPanel<MotherDayCopyWindow>();
}

/// <summary>
/// Summer event: thirty levels by the sea, with one chest. In the United States it is decorated for Independence Day. Not released yet.
/// </summary>
public sealed class SummerDayCopyManager() : CopyLevelManager(
    "zvq_KeyIsValid_SummerDayCopyManager", "zvq_KeyEndTime_SummerDayCopyManager", "zvq_KeyOpenStatus_SummerDayCopyManager",
    "zvq_KeyGetPrizeCount_SummerDayCopyManager", "zvq_KeyStarNum_SummerDayCopyManager",
    new("zvq_SummerDayCopy_2020_7_3_to_7_12", new(2020, 7, 3), new(2020, 7, 12)),
    LevelKind.summer_day_level, levels: 30, FirstFile)
{
    const int FirstFile = 11001;

    public static SummerDayCopyManager Instance => RunningGame.Get<SummerDayCopyManager>();

    public override IReadOnlyList<CopyChest> Chests { get; } = CopyLevelEvents.OneChest;
    private protected override CopyMoments Moments { get; } = new("zvq_key_summer_day_copy_fail_");

    public override string Background => CountryCheck.IsUS() ? "scene/night" : "scene/beach";
    public override string MapWindow => CountryCheck.IsUS() ? nameof(IndependenceCopyWindow) : nameof(SummerDayCopyWindow);

    protected override void ReportWin(int index) => NativeSdkBridge.LogLevelUp(FirstFile + index, 1);
}

static class CopyLevelEvents
{
    /// <summary>A single chest after the tenth level.</summary>
    public static readonly IReadOnlyList<CopyChest> OneChest =
        [new(9, Goods.Of(coins: 500, rockets: 2, bombs: 2, colourBalls: 2, hammers: 2, crossRockets: 2, ferrisWheels: 2))];
}

using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Event in which the player grows a tree. Players who win five new levels on one day can water the tree once on that day, which lets it
/// grow and adds coins. The coins can be claimed when the tree is full-grown or the two weeks are over. Not released yet: see
/// <see cref="EventGate"/>.
/// </summary>
public sealed class PlantTreeManager() : DatedEventManager(
    "veko_KeyIsValid_PlantTreeManager", "veko_KeyEndTime_PlantTreeManager", "veko_KeyOpenStatus_PlantTreeManager",
    new EventDate("veko_PlantTree_2022_5_1", new(2022, 5, 1), new(2022, 5, 15))), ILevelWonListener, ISmallGamesBlocker, IHomeEntrySource
{
    public const int LevelsForWater = 5, LastStage = 6;
    const int CoinsPerStage = 100;

    readonly Saved<int> treeProgress = new("veko_KeyTreeProgress_PlantTreeManager"),
        levelProgress = new("veko_KeyLevelProgress_PlantTreeManager"),
        popCount = new("veko_KeyPopCount_PlantTreeManager");
    readonly Saved<bool> hasGrownToday = new("veko_KeyHasGrowUp_PlantTreeManager"),
        isPrizeClaimed = new("veko_KeyHasGetPrizeCount_PlantTreeManager");
    readonly NewDay newDay = new("veko_KeyPopCountResetTime_PlantTreeManager");

    public static PlantTreeManager Instance => RunningGame.Get<PlantTreeManager>();

    // ---- schedule

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override Period? FindPeriod() => IExclusiveEvent.Any ? null : base.FindPeriod();

    protected override void Reset()
    {
        (treeProgress.Value, isPrizeClaimed.Value) = (0, false);
        BeginDay();
    }

    void BeginDay() => (popCount.Value, levelProgress.Value, hasGrownToday.Value) = (0, 0, false);

    /// <summary>Resets the number of won levels on a new day.</summary>
    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && !isPrizeClaimed && newDay.Begins()) BeginDay();
    }

    // ---- growth

    /// <summary>Stage of the tree, from 0 for the seed to <see cref="LastStage"/> for the tree full of fruit.</summary>
    public int TreeProgress => treeProgress;
    /// <summary>New levels won today.</summary>
    public int LevelProgress => levelProgress;
    public bool HasGrownUpToday => hasGrownToday;
    public bool IsPrizeClaimed => isPrizeClaimed;

    /// <summary>Counts a won level. If midnight has passed during the level, the new day begins first.</summary>
    void ILevelWonListener.OnLevelWon(int stars)
    {
        ResetDaily();
        if (IsValid) levelProgress.Value++;
    }

    /// <summary>True if the player can water the tree now. After claiming the coins this is never possible.</summary>
    public bool CanGrowUp => IsUnlocked && IsValid && !hasGrownToday && !isPrizeClaimed && levelProgress >= LevelsForWater;

    public void GrowUp()
    {
        if (!CanGrowUp) return;
        (hasGrownToday.Value, treeProgress.Value) = (true, Math.Min(treeProgress + 1, LastStage));
        Report("waterTree_finish");
    }

    /// <summary>Lets developers water the tree again on the same day.</summary>
    public void FillCan() => (levelProgress.Value, hasGrownToday.Value) = (LevelsForWater, false);

    public void MarkShown()
    {
        popCount.Value++;
        Report("waterTree_act");
    }

    void Report(string name) => AnalyticsSdkBridge.TrackEvent(name, new()
    {
        ["waterTree_stage"] = treeProgress.Value,
        ["waterTree_showTime"] = popCount.Value,
    });

    // ---- prize

    public int PrizeCoins => treeProgress * CoinsPerStage;

    public override bool CanClaimPrize => IsUnlocked && IsValid && !isPrizeClaimed && treeProgress >= (IsEnded ? 1 : LastStage);

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Goods.Of(coins: PrizeCoins);
        Give(prize, ItemChangeReason.PlantTree);
        isPrizeClaimed.Value = true;
        AnalyticsSdkBridge.TrackEvent("waterTree_rewards", new()
        {
            ["waterTree_stage"] = treeProgress.Value,
            ["waterTree_rewards_count"] = prize.gold,
        });
        return prize;
    }

    // ---- on the home screen

    /// <summary>
    /// Number of the tree's picture at a stage. The last two stages have the same picture, but only the last has butterflies.
    /// </summary>
    public static int LookOf(int stage) => Math.Clamp(stage, 0, LastStage - 1);

    /// <summary>Hidden while the harbour festival's entry is shown in its place.</summary>
    HomeSign? IHomeEntrySource.Sign => IsValid && !ActivityEntryWidget.IsOpenFor(Festival.Harbour)
        ? new($"plant/entry-{LookOf(treeProgress)}", null)
        {
            Dates = Days,
            HasAlert = CanGrowUp || CanClaimPrize,
            Part = hasGrownToday || isPrizeClaimed ? 0 : levelProgress / (float)LevelsForWater,
        }
        : null;

    void IHomeEntrySource.DecorateEntry(Node entry) => entry.Add(Label(Violet, "TreePlantingActivity", Small).At(Top, over: 12));

    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<PlantTreeWindow>(static window => window.Setup(PlayLevel.Open));
}

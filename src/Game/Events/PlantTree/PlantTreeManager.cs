using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// A tree of the player's own. Five new levels on one day bring it water, once a day, and with every watering it grows and bears more coins. They are
/// given when it has grown up, or when its two weeks are over. It waits for its day.
/// </summary>
public sealed class PlantTreeManager() : DatedEventManager(
    "veko_KeyIsValid_PlantTreeManager", "veko_KeyEndTime_PlantTreeManager", "veko_KeyOpenStatus_PlantTreeManager",
    new EventDate("veko_PlantTree_2022_5_1", new(2022, 5, 1), new(2022, 5, 15))), IWinsWithLevel, ITakesPlaceOfGames, IStandsOnHome
{
    public const int LevelsForWater = 5, LastStage = 6;
    const int CoinsPerStage = 100;

    readonly Saved<int> treeProgress = new("veko_KeyTreeProgress_PlantTreeManager"), levelProgress = new("veko_KeyLevelProgress_PlantTreeManager"),
        popCount = new("veko_KeyPopCount_PlantTreeManager");
    readonly Saved<bool> hasGrownUp = new("veko_KeyHasGrowUp_PlantTreeManager"), hasGetPrize = new("veko_KeyHasGetPrizeCount_PlantTreeManager");
    readonly NewDay newDay = new("veko_KeyPopCountResetTime_PlantTreeManager");

    public static PlantTreeManager Instance => RunningGame.Get<PlantTreeManager>();

    // ---- its two weeks

    protected override int FirstLevel => EventGate.From(0);
    protected override Period? FindPeriod() => IRunsAlone.Any ? null : base.FindPeriod();

    protected override void Reset()
    {
        (treeProgress.Value, hasGetPrize.Value) = (0, false);
        BeginDay();
    }

    void BeginDay() => (popCount.Value, levelProgress.Value, hasGrownUp.Value) = (0, 0, false);

    /// <summary>Levels of yesterday bring no water.</summary>
    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && !hasGetPrize && newDay.Begins()) BeginDay();
    }

    // ---- it grows

    /// <summary>From the seed, 0, to the one that is full of fruit.</summary>
    public int TreeProgress => treeProgress;
    /// <summary>New levels won today.</summary>
    public int LevelProgress => levelProgress;
    public bool HasGrownUpToday => hasGrownUp;
    public bool HasGetPrize => hasGetPrize;

    /// <summary>The day may have begun in that level.</summary>
    void IWinsWithLevel.OnLevelWon(int stars)
    {
        ResetDaily();
        if (IsValid) levelProgress.Value++;
    }

    /// <summary>Whoever has taken the coins leaves it as it is.</summary>
    public bool CanGrowUp => IsUnlocked && IsValid && !hasGrownUp && !hasGetPrize && levelProgress >= LevelsForWater;

    public void GrowUp()
    {
        if (!CanGrowUp) return;
        (hasGrownUp.Value, treeProgress.Value) = (true, Math.Min(treeProgress + 1, LastStage));
        Report("waterTree_finish");
    }

    /// <summary>For developers: there is water, however often it had some today.</summary>
    public void FillCan() => (levelProgress.Value, hasGrownUp.Value) = (LevelsForWater, false);

    public void MarkShown()
    {
        popCount.Value++;
        Report("waterTree_act");
    }

    void Report(string name) => AnalyticsSdkBridge.TrackEvent(name, new() { ["waterTree_stage"] = treeProgress.Value, ["waterTree_showTime"] = popCount.Value });

    // ---- it bears coins

    public int PrizeCoins => treeProgress * CoinsPerStage;

    public override bool CanClaimPrize => IsUnlocked && IsValid && !hasGetPrize && treeProgress >= (IsEnded ? 1 : LastStage);

    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = Goods.Of(coins: PrizeCoins);
        Give(prize, ItemChangeReason.PlantTree);
        hasGetPrize.Value = true;
        AnalyticsSdkBridge.TrackEvent("waterTree_rewards", new() { ["waterTree_stage"] = treeProgress.Value, ["waterTree_rewards_count"] = prize.gold });
        return prize;
    }

    // ---- where it stands

    /// <summary>Its picture at a stage. When it has grown up, only butterflies come.</summary>
    public static int LookOf(int stage) => Math.Clamp(stage, 0, LastStage - 1);

    /// <summary>While a pack calls for other events, that has its place.</summary>
    HomeSign? IStandsOnHome.Sign => IsValid && !ActivityEntryWidget.IsOpenFor(Festival.Harbour)
        ? new($"plant/entry-{LookOf(treeProgress)}", null)
        {
            Dates = Days,
            Calls = CanGrowUp || CanClaimPrize,
            Part = hasGrownUp || hasGetPrize ? 0 : levelProgress / (float)LevelsForWater,
        }
        : null;

    void IStandsOnHome.Enliven(Node entry) => entry.Add(Label(Violet, "TreePlantingActivity", Small).At(Top, over: 12));

    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<PlantTreeWindow>(static window => window.Setup(PlayLevel.Open));
}

using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Map;

partial class LevelMapLoaded
{
    /// <summary>
    /// Steps of a visit, in their order: won tokens fly to their events, the map shows the progress, and windows open one after the other.
    /// A window opens only if it has a reason to (<see cref="MapPopUp"/>).
    /// </summary>
    public static readonly IReadOnlyList<MapStep> Steps =
    [
        new Pause(static () => mWaitTime),
        new PendingAnimations(),
        new PopUp(nameof(GamePropGuideWindow), nameof(GamePropGuideManager)) { Counts = false, IgnoresLimit = true },
        new TokenFlight(LevelToken.pass),
        new TokenFlight(LevelToken.cupRace),
        new TokenFlight(LevelToken.teamTreasure),
        new TokenFlight(LevelToken.teamBattle),
        new TokenFlight(LevelToken.skyRace),
        new TokenFlight(LevelToken.spaceMission),
        new TokenFlight(LevelToken.winningStreak),
        new TokenFlight(LevelToken.clearance),
        new Progress(),
        new Pause(static () => .5f),

        new PopUp(nameof(LavaActivityWindow), nameof(LavaActivityManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(WinningStreakWindow), nameof(WinningStreakDataManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(ClearanceWindow), nameof(ClearanceManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(DeepSeaWindow), nameof(DeepSeaManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(TreasureChestWindow), nameof(GoldLevelSchedule)) { IgnoresLimit = true },
        new PopUp(nameof(MultiItemGetWindow), nameof(GoldLevelManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(PassWindow), nameof(PassManager)) { IgnoresLimit = true },
        new PopUp(nameof(CupRaceDetailWindow), nameof(CupRaceManager)) { IgnoresLimit = true },
        new PopUp(nameof(CupRaceLife30Window), nameof(CupRaceManager)) { IgnoresLimit = true },

        new PopUp(nameof(SevenDayPrizeWindow), nameof(SevenDayPrizeManager)),
        new PopUp(nameof(GiftPackageWindow), nameof(GiftPackageManager)),
        new PopUp(nameof(RemoveAdsWindow), nameof(ShopManager)),
        new PopUp(nameof(FreeRewardWindow), nameof(FreeRewardManager)),
        new PopUp(nameof(FatherDayPackWindow), nameof(FatherDayPackManager)),
        new PopUp(nameof(FatherDayGiftWindow), nameof(FatherDayGiftManager)),
        new PopUp(nameof(WeekendGiftWindow), nameof(WeekendGiftManager)),
        new PopUp(nameof(EndlessTreasureProWindow), nameof(EndlessTreasureProManager)),
        new PopUp(nameof(CupRaceWindow), nameof(CupRaceManager)),
        new PopUp(nameof(DeepSeaStartWindow), nameof(DeepSeaManager)),
        new PopUp(nameof(DeepSeaWindow), nameof(DeepSeaManager), "DeepSeaStarted") { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(PassWindow), nameof(PassManager), "PassStage"),
        new PopUp(nameof(TeamJoinTipWindow), nameof(TeamDataManager)),
        new PopUp(nameof(TeamTreasureJoinWindow), nameof(TeamTreasureManager)),
        new PopUp(nameof(TeamBattleJoinWindow), nameof(TeamBattleManager)),
        new PopUp(nameof(SkyRaceDetailWindow), nameof(SkyRaceManager)),
        new PopUp(nameof(SpaceMissionJoinWindow), nameof(SpaceMissionManager)),
        new PopUp(nameof(TeamTreasureWindow), nameof(TeamTreasureManager)),
        new PopUp(nameof(TeamBattleWindow), nameof(TeamBattleManager)),
        new PopUp(nameof(SkyRaceWindow), nameof(SkyRaceManager)),
        new PopUp(nameof(SkyRaceDetailWindow), nameof(SkyRaceManager)) { IgnoresLimit = true },
        new PopUp(nameof(SpaceMissionWindow), nameof(SpaceMissionManager)),
        new PopUp(nameof(SpaceMissionJoinWindow), nameof(SpaceMissionManager)) { Counts = false, IgnoresLimit = true },
        new PopUp(nameof(LavaActivityStartWindow), nameof(LavaActivityManager)),
        new PopUp(nameof(LavaStartedWindow), nameof(LavaActivityManager)) { Counts = false, IgnoresLimit = true },
    ];
}

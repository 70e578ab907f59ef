using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Map;

partial class LevelMapLoaded
{
    /// <summary>Everything that happens by itself on a visit, in this order: what was won flies in, the way goes on, windows open one after the other.</summary>
    public static readonly IReadOnlyList<MapStep> Steps =
    [
        new Pause(static () => mWaitTime),
        new LeftOver(),
        new PopUp("GamePropGuideWindow", "GamePropGuideManager") { Counts = false, CannotWait = true },
        new TokenFlight(LevelToken.pass),
        new TokenFlight(LevelToken.cupRace, Group: 0),
        new TokenFlight(LevelToken.teamTreasure),
        new TokenFlight(LevelToken.teamBattle),
        new TokenFlight(LevelToken.skyRace, Group: 1),
        new TokenFlight(LevelToken.spaceMission, Group: 2),
        new TokenFlight(LevelToken.winningStreak),
        new TokenFlight(LevelToken.clearance, Group: 3),
        new Progress(),
        new Pause(static () => .5f),

        new PopUp("LavaActivityWindow", "LavaActivityManager") { Counts = false, CannotWait = true },
        new PopUp("WinningStreakWindow", "WinningStreakDataManager") { Counts = false, CannotWait = true },
        new PopUp("ClearanceWindow", "ClearanceManager") { Counts = false, CannotWait = true },
        new PopUp("DeepSeaWindow", "DeepSeaManager") { Counts = false, CannotWait = true },
        new PopUp("TreasureChestWindow", "GoldLevelSchedule") { CannotWait = true },
        new PopUp("MultiItemGetWindow", "GoldLevelManager") { Counts = false, CannotWait = true },
        new PopUp("PassWindow", "PassManager") { CannotWait = true },
        new PopUp("CupRaceDetailWindow", "CupRaceManager") { CannotWait = true },
        new PopUp("CupRaceLife30Window", "CupRaceManager") { CannotWait = true },

        new PopUp("SevenDayPrizeWindow", "SevenDayPrizeManager"),
        new PopUp("GiftPackageWindow", "GiftPackageManager"),
        new PopUp("RemoveAdsWindow", "ShopManager"),
        new PopUp("FreeRewardWindow", "FreeRewardManager"),
        new PopUp("FatherDayPackWindow", "FatherDayPackManager"),
        new PopUp("FatherDayGiftWindow", "FatherDayGiftManager"),
        new PopUp("WeekendGiftWindow", "WeekendGiftManager"),
        new PopUp("EndlessTreasureProWindow", "EndlessTreasureProManager"),
        new PopUp("CupRaceWindow", "CupRaceManager"),
        new PopUp("DeepSeaStartWindow", "DeepSeaManager"),
        new PopUp("DeepSeaWindow", "DeepSeaManager", "DeepSeaStarted") { Counts = false, CannotWait = true },
        new PopUp("PassWindow", "PassManager", "PassStage"),
        new PopUp("TeamJoinTipWindow", "TeamDataManager"),
        new PopUp("TeamTreasureJoinWindow", "TeamTreasureManager"),
        new PopUp("TeamBattleJoinWindow", "TeamBattleManager"),
        new PopUp("SkyRaceDetailWindow", "SkyRaceManager"),
        new PopUp("SpaceMissionJoinWindow", "SpaceMissionManager"),
        new PopUp("TeamTreasureWindow", "TeamTreasureManager"),
        new PopUp("TeamBattleWindow", "TeamBattleManager"),
        new PopUp("SkyRaceWindow", "SkyRaceManager"),
        new PopUp("SkyRaceDetailWindow", "SkyRaceManager") { CannotWait = true },
        new PopUp("SpaceMissionWindow", "SpaceMissionManager"),
        new PopUp("SpaceMissionJoinWindow", "SpaceMissionManager") { Counts = false, CannotWait = true },
        new PopUp("LavaActivityStartWindow", "LavaActivityManager"),
        new PopUp("LavaStartedWindow", "LavaActivityManager") { Counts = false, CannotWait = true },
    ];
}

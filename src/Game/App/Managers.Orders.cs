using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.App;

partial class Managers
{
    /// <summary>
    /// For some interfaces, the order in which their managers are called, if it differs from that of the table. Managers that are not
    /// listed are called last.
    /// </summary>
    public static readonly IReadOnlyDictionary<Type, string[]> Orders = new Dictionary<Type, string[]>
    {
        [typeof(ILevelWonListener)] =
        [
            nameof(HallowCollectManager),
            nameof(EveryDayActivityManager),
            nameof(KeyActivityManager),
            nameof(SnowmanManager),
            nameof(Snowman2021Manager),
            nameof(Anniversary2022Manager),
            nameof(Anniversary2022NewYear2023Manager),
            nameof(SeriesPushLvManager),
            nameof(SeriesPushLvNewYear2023Manager),
            nameof(ThanksgivingSeriesManager),
            nameof(PlantTreeManager),
            nameof(DeepSeaManager),
            nameof(CollectActivityManager),
            nameof(CollectActivityNewYear2023Manager),
            nameof(ThanksgivingCollectManager),
            nameof(PuzzleActivityManager),
            nameof(LavaActivityManager),
        ],
        [typeof(ILevelLostListener)] =
        [
            nameof(PushLevelManager),
            nameof(FeatureAndStrategyManager),
            nameof(SeriesPushLvManager),
            nameof(SeriesPushLvNewYear2023Manager),
            nameof(ThanksgivingSeriesManager),
            nameof(LuckDrawManager),
            nameof(DeepSeaManager),
            nameof(CubePartyManager),
            nameof(SpaceMissionManager),
            nameof(LavaActivityManager),
            nameof(WinningStreakDataManager),
        ],
        [typeof(IStarListener)] =
        [
            nameof(StarCollectActivityManager),
            nameof(NoviceStarCompetitionManager),
            nameof(PiggyBankManager),
        ],
        [typeof(IHomeEntrySource)] =                         // from the top of the home screen to the bottom
        [
            nameof(PassManager),
            nameof(CupRaceManager),
            nameof(TeamTreasureManager),
            nameof(TeamBattleManager),
            nameof(SkyRaceManager),
            nameof(SpaceMissionManager),
            nameof(ClearanceManager),
            nameof(LavaActivityManager),
            nameof(WinningStreakDataManager),
            nameof(PushLevelManager),
            nameof(CubePartyManager),
            nameof(EveryDayActivityManager),
            nameof(KeyActivityManager),
            nameof(PlantTreeManager),
            nameof(PuzzleActivityManager),
            nameof(PuzzleActivityNoticeManager),
            nameof(TurnTableManager),
            nameof(FreeRewardManager),
            nameof(SmallGameManager),
            nameof(EndlessTreasureProManager),
            nameof(ShopManager),
            nameof(MotherDayPackManager),
            nameof(FatherDayPackManager),
            nameof(ThanksgivingPackManager),
            nameof(SummerDayPackManager),
            nameof(WeekendGiftManager),
            nameof(PiggyBankManager),
            nameof(GiftPackageManager),
            nameof(RankingDataManager),
        ],
        [typeof(ILevelEntrySource)] =                        // from left to right
        [
            nameof(Snowman2021Manager),
            nameof(MotherDayCopyManager),
            nameof(LuckTreasureBoxManager),
            nameof(LuckDrawManager),
            nameof(DeepSeaManager),
            nameof(CollectActivityManager),
            nameof(Anniversary2022NewYear2023Manager),
            nameof(CollectActivityNewYear2023Manager),
            nameof(SeriesPushLvNewYear2023Manager),
        ],
        [typeof(IMapAnimation)] =                            // one after the other
        [
            nameof(CubePartyManager),
            nameof(KeyActivityManager),
            nameof(PuzzleActivityManager),
            nameof(ShopManager),
        ],
        [typeof(IMapPreparation)] =
        [
            nameof(OrderInquireManager),
            nameof(FeatureAndStrategyManager),
            nameof(StarRankingDataManager),
            nameof(BellRankingDataManager),
            nameof(ThanksgivingCollectDataManager),
        ],
        [typeof(IGroupEvent)] =                              // order of the requests to their servers
        [
            nameof(CupRaceManager),
            nameof(ClearanceManager),
            nameof(SkyRaceManager),
            nameof(SpaceMissionManager),
        ],
        [typeof(ISeller)] =                                  // if offers share a product, the first one on sale delivers it
        [
            nameof(ShopManager),
            nameof(GiftPackageManager),
            nameof(HalloweenPackManager),
            nameof(ChristmasPackManager),
            nameof(MotherDayPackManager),
            nameof(FatherDayPackManager),
            nameof(WeekendGiftManager),
            nameof(ThanksgivingPackManager),
            nameof(SummerDayPackManager),
            nameof(RelivePackManager),
            nameof(HardPackManager),
        ],
        [typeof(IPurchaseBonusSource)] =                     // only the first that has something for a purchase adds it
        [
            nameof(CollectActivityManager),
            nameof(LuckDrawManager),
        ],
    };
}

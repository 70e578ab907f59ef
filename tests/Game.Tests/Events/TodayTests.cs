using Cubegrove.Game.Tests.Map;
namespace Cubegrove.Game.Tests.Events;

public class TodayTests
{
    /// <summary>No event of a past year wakes up by itself, stands on the home screen or opens a window there.</summary>
    [Fact]
    public void A_player_of_these_days_meets_only_what_comes_again_and_again()
    {
        using var game = new MapGame(level: 60, now: "2026-12-29 12:00");
        Managers.LetOnly<IOpensOnMap>([.. typeof(IOpensOnMap).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(IOpensOnMap))).Select(static type => type.Name)]);

        var opened = game.Visit().Concat(game.Visit()).Distinct().Order();

        Assert.Equal(["EndlessTreasureProWindow", "LavaActivityStartWindow", "PassWindow", "TeamJoinTipWindow", "WinningStreakWindow"], opened);
        Assert.Equal(
            ["CubePartyManager", "EndlessTreasureProManager", "EveryDayActivityManager", "LavaActivityManager", "PassManager", "PiggyBankManager", "WinningStreakDataManager"],
            Names(Managers.All<EventManager>().Where(static one => one.IsValid)));
        Assert.Equal(
            [
                "CubePartyManager", "EndlessTreasureProManager", "EveryDayActivityManager", "FreeRewardManager", "LavaActivityManager", "PassManager", "PiggyBankManager", "PushLevelManager",
                "RankingDataManager", "TurnTableManager", "WinningStreakDataManager",
            ],
            Names(Managers.All<IStandsOnHome>().Where(static one => one.Sign != null)));
    }

    static IEnumerable<string> Names(IEnumerable<object> managers) => managers.Select(static one => one.GetType().Name).Order();
}

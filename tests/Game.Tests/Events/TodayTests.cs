using Cubegrove.Game.Tests.Map;
namespace Cubegrove.Game.Tests.Events;

public class TodayTests
{
    /// <summary>Events of past years must not start, appear on the home screen or open a window.</summary>
    [Fact]
    public void In_2026_only_recurring_events_are_active()
    {
        using var game = new MapGame(level: 60, now: "2026-12-29 12:00");
        var openers = typeof(IMapPopUpSource).Assembly.GetTypes().Where(static type => type.IsAssignableTo(typeof(IMapPopUpSource)));
        Managers.Restrict<IMapPopUpSource>([.. openers.Select(static type => type.Name)]);

        var opened = game.Visit().Concat(game.Visit()).Distinct().Order();

        Assert.Equal(
            ["EndlessTreasureProWindow", "LavaActivityStartWindow", "PassWindow", "TeamJoinTipWindow", "WinningStreakWindow"],
            opened);
        Assert.Equal(
            [
                "CubePartyManager", "EndlessTreasureProManager", "EveryDayActivityManager", "LavaActivityManager", "PassManager",
                "PiggyBankManager", "WinningStreakDataManager",
            ],
            Names(Managers.All<EventManager>().Where(static one => one.IsValid)));
        Assert.Equal(
            [
                "CubePartyManager", "EndlessTreasureProManager", "EveryDayActivityManager", "FreeRewardManager", "LavaActivityManager",
                "PassManager", "PiggyBankManager", "PushLevelManager",
                "RankingDataManager", "TurnTableManager", "WinningStreakDataManager",
            ],
            Names(Managers.All<IHomeEntrySource>().Where(static one => one.Sign != null)));
    }

    static IEnumerable<string> Names(IEnumerable<object> managers) => managers.Select(static one => one.GetType().Name).Order();
}

using Cubegrove.Game.Backend;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.Teams;

public sealed class TeamBattleTests : IDisposable
{
    readonly MapGame game = new(level: 30, opener: nameof(TeamBattleManager));

    public void Dispose() => game.Dispose();

    static TeamBattleManager Battle => TeamBattleManager.Instance;

    [Theory]
    [InlineData("2026-05-08 08:00:00", -1)]                  // a Friday
    [InlineData("2026-05-08 08:00:01", 4319)]
    [InlineData("2026-05-11 07:54:00", 6)]
    [InlineData("2026-05-11 07:54:30", -1)]
    [InlineData("2026-05-12 12:00:00", -1)]
    public void It_begins_every_Friday_if_enough_is_left_of_it(string now, int minutes)
    {
        using var other = TestGame.Start(now: now);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Battle.TryStart();
        Assert.Equal(minutes, Battle.IsValid ? Battle.GetRemainingSeconds() / 60 : -1);
    }

    [Fact]
    public void It_waits_for_the_end_of_the_treasure()
    {
        TeamMates.Begin(TeamTreasureManager.Instance, hoursLeft: 0);
        Battle.TryStart();
        Assert.False(Battle.IsValid);
    }

    [Fact]
    public void Teams_and_members_stand_in_their_order()
    {
        TeamMates.Begin(Battle, hoursLeft: 5);
        TeamMates.TellBattle([0, 1, 40], ownTeam: 0, own: 2, [0, 3, 7, 3, 90], late: 1);

        Assert.Equal([("team 02", 40), ("team 01", 1), ("own", 1)], Battle.TeamRanking.Select(static team => (team.Id, team.Score)));
        Assert.Equal(
            [("member 1", TeamEventStatus.normal), ("member 3", TeamEventStatus.normal), ("member 0", TeamEventStatus.no_contribution), ("member 4", TeamEventStatus.no_join)],
            Battle.Ranking.Where(static mate => !mate.IsMe).Select(static mate => (mate.Member.UserId, mate.Status)));
        Assert.Equal(0, Battle.OwnPlace);
    }

    public static TheoryData<int, int, int, RewardBundle> Prizes => new()
    {
        { 0, 1, 0, Goods.Of(coins: 600, bombs: 2) },
        { 5, 1, 0, Goods.Of(bombs: 2) },                     // the sixth team wins nothing
        { 4, 3, 0, Goods.Of(coins: 100) },
        { 0, 4, 1, Goods.Of(coins: 600) },                   // the player came when it had begun
        { 9, 3, 0, Goods.Of() },
    };

    [Theory]
    [MemberData(nameof(Prizes))]
    public void Both_places_pay_once_when_it_is_over(int team, int own, int late, RewardBundle prize)
    {
        TeamMates.Begin(Battle, hoursLeft: 0);
        TeamMates.TellBattle([90, 80, 70, 60, 50, 40, 30, 20, 10, 5], team, own, [9, 8, 7, 6, 5], late);
        var coins = PlayerDataManager.Instance.inventory.gold.Value;

        Assert.Equal(prize, Battle.ClaimPrize());
        Assert.Equal(new(), Battle.ClaimPrize());
        Assert.Equal(coins + prize.gold, PlayerDataManager.Instance.inventory.gold);
    }

    /// <summary>The map shows how it ended until the player has really seen it.</summary>
    [Fact]
    public void Without_a_network_nothing_is_lost()
    {
        TeamMates.Begin(Battle, hoursLeft: 1);
        TeamMates.TellBattle([9, 8, 7, 6, 5, 4], ownTeam: 5, own: 0, [0]);
        game.Game.Sleep(TimeSpan.FromHours(1));
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());
        Assert.False(Battle.CheckExpire());                  // that was how it stood an hour ago

        TeamMates.TellBattle([90], ownTeam: 0, own: 0, [9]);
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());
        Assert.False(Battle.CheckExpire());                  // the prize waits
        Battle.ClaimPrize();
        Assert.True(Battle.CheckExpire());
    }

    [Fact]
    public void Who_is_in_no_team_is_invited_once_and_led_to_one()
    {
        Rivals.Begin(Battle, hoursLeft: 5);
        Assert.Equal([nameof(TeamBattleJoinWindow)], game.Visit());
        Assert.Empty(game.Visit());

        Battle.OnTapped();
        game.Game.Step(60);
        game.Game.Tap(PanelHelper.GetPanel<TeamBattleJoinWindow>()!.Visible<TextButton>().Single());
        game.Game.Step(60);
        Assert.Equal((MainTab.team, false), (MainGroupWindow.Instance!.currentTab, MapGame.IsOpen<TeamBattleJoinWindow>()));

        game.Game.Sleep(TimeSpan.FromHours(6));
        Assert.False(Battle.CheckExpire());
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());                    // which says what a team is good for
        Assert.Empty(game.Visit());
        Assert.True(Battle.CheckExpire());
    }

    [Fact]
    public void Who_is_in_no_team_is_not_invited_to_what_is_over()
    {
        Rivals.Begin(Battle, hoursLeft: 0);
        game.ShowHome();

        Battle.OnTapped();
        game.Game.Step(60);
        Assert.Equal((true, false), (MapGame.IsOpen<TeamBattleWindow>(), MapGame.IsOpen<TeamBattleJoinWindow>()));

        PanelHelper.HidePanel<TeamBattleWindow>();
        Assert.True(Battle.CheckExpire());
    }

    [Fact]
    public void Who_leaves_the_team_before_taking_the_prize_does_not_hold_up_the_next_event()
    {
        TeamMates.Begin(Battle, hoursLeft: 0);
        TeamMates.TellBattle([90], ownTeam: 0, own: 0, [9]);
        Battle.MarkEndShown();
        VantrelHelper.Instance.SetTeam("", "", "");
        VantrelHelper.Instance.TeamBattleId = "";
        game.Visit();
        Assert.True(Battle.CheckExpire());
    }
}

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
    public void The_battle_starts_every_Friday_if_enough_time_is_left(string now, int minutes)
    {
        using var other = TestGame.Start(now: now);
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        Battle.TryStart();
        Assert.Equal(minutes, Battle.IsValid ? Battle.GetRemainingSeconds() / 60 : -1);
    }

    [Fact]
    public void The_battle_waits_for_the_end_of_the_team_treasure()
    {
        TeamMates.Begin(TeamTreasureManager.Instance, hoursLeft: 0);
        Battle.TryStart();
        Assert.False(Battle.IsValid);
    }

    [Fact]
    public void Teams_and_members_are_ranked_by_contribution()
    {
        TeamMates.Begin(Battle, hoursLeft: 5);
        TeamMates.TellBattle([0, 1, 40], ownTeam: 0, own: 2, [0, 3, 7, 3, 90], late: 1);

        Assert.Equal([("team 02", 40), ("team 01", 1), ("own", 1)], Battle.TeamRanking.Select(static team => (team.Id, team.Score)));
        Assert.Equal(
            [
                ("member 1", TeamEventStatus.normal),
                ("member 3", TeamEventStatus.normal),
                ("member 0", TeamEventStatus.no_contribution),
                ("member 4", TeamEventStatus.no_join),
            ],
            Battle.Ranking.Where(static mate => !mate.IsMe).Select(static mate => (mate.Member.UserId, mate.Status)));
        Assert.Equal(0, Battle.OwnPlace);
    }

    public static TheoryData<int, int, int, RewardBundle> Prizes => new()
    {
        { 0, 1, 0, Goods.Of(coins: 600, bombs: 2) },
        { 5, 1, 0, Goods.Of(bombs: 2) },                     // the sixth team wins nothing
        { 4, 3, 0, Goods.Of(coins: 100) },
        { 0, 4, 1, Goods.Of(coins: 600) },                   // the player joined the team after the start
        { 9, 3, 0, Goods.Of() },
    };

    [Theory]
    [MemberData(nameof(Prizes))]
    public void The_places_of_team_and_player_are_paid_once_after_the_end(int teamPlace, int ownPlace, int lateMembers, RewardBundle prize)
    {
        TeamMates.Begin(Battle, hoursLeft: 0);
        TeamMates.TellBattle([90, 80, 70, 60, 50, 40, 30, 20, 10, 5], teamPlace, ownPlace, [9, 8, 7, 6, 5], lateMembers);
        var coins = PlayerDataManager.Instance.inventory.gold.Value;

        Assert.Equal(prize, Battle.ClaimPrize());
        Assert.Equal(new(), Battle.ClaimPrize());
        Assert.Equal(coins + prize.gold, PlayerDataManager.Instance.inventory.gold);
    }

    /// <summary>The window opens at each visit to the map until the player has seen the final result.</summary>
    [Fact]
    public void The_result_of_a_battle_is_kept_until_the_network_is_back()
    {
        TeamMates.Begin(Battle, hoursLeft: 1);
        TeamMates.TellBattle([9, 8, 7, 6, 5, 4], ownTeam: 5, own: 0, [0]);
        game.Game.MoveClock(TimeSpan.FromHours(1));
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());
        Assert.False(Battle.CheckExpire());                  // the ranking is from before the end

        TeamMates.TellBattle([90], ownTeam: 0, own: 0, [9]);
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());
        Assert.False(Battle.CheckExpire());                  // the prize is not claimed yet
        Battle.ClaimPrize();
        Assert.True(Battle.CheckExpire());
    }

    [Fact]
    public void A_player_without_a_team_is_invited_once_and_led_to_the_team_page()
    {
        Rivals.Begin(Battle, hoursLeft: 5);
        Assert.Equal([nameof(TeamBattleJoinWindow)], game.Visit());
        Assert.Empty(game.Visit());

        Battle.OnTapped();
        game.Game.Step(60);
        game.Game.Tap(PanelHelper.GetPanel<TeamBattleJoinWindow>()!.Visible<TextButton>().Single());
        game.Game.Step(60);
        Assert.Equal((MainTab.team, false), (MainGroupWindow.Instance!.currentTab, MapGame.IsOpen<TeamBattleJoinWindow>()));

        game.Game.MoveClock(TimeSpan.FromHours(6));
        Assert.False(Battle.CheckExpire());
        Assert.Equal([nameof(TeamBattleWindow)], game.Visit());                    // explains what a team is good for
        Assert.Empty(game.Visit());
        Assert.True(Battle.CheckExpire());
    }

    [Fact]
    public void A_player_without_a_team_is_not_invited_after_the_end()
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
    public void After_the_end_a_member_without_points_gets_the_prize_of_the_team()
    {
        TeamMates.Begin(Battle, hoursLeft: 0);
        TeamMates.TellBattle([90], ownTeam: 0, own: 1, [9, 0]);
        game.ShowHome();
        Battle.OnTapped();
        PanelHelper.GetPanel<TeamBattleWindow>()!.OnTimeValidated(true);
        game.Game.Step(60);
        game.Game.Tap("Claim");
        Assert.Equal(700, PlayerDataManager.Instance.inventory.gold);
    }

    [Fact]
    public void A_prize_is_lost_with_the_team_and_does_not_block_the_next_event()
    {
        TeamMates.Begin(Battle, hoursLeft: 0);
        TeamMates.TellBattle([90], ownTeam: 0, own: 0, [9]);
        Battle.MarkEndShown();
        VantrelHelper.Instance.SetTeam("", "", "");
        VantrelHelper.Instance.TeamBattleId = "";
        Battle.OnTeamChanged();
        Assert.False(Battle.CanClaimPrize);
        Assert.True(Battle.CheckExpire());
    }
}

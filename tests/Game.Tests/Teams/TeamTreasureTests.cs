using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.Teams;

public sealed class TeamTreasureTests : IDisposable
{
    readonly MapGame game = new(level: 30, opener: nameof(TeamTreasureManager));

    public void Dispose() => game.Dispose();

    static TeamTreasureManager Treasure => TeamTreasureManager.Instance;
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Reports the points of the team and its five members, as the server does.</summary>
    /// <param name="own">Index of the player among the members, who are sorted by their points.</param>
    static void Collect(int collected, int own = 0, int level = 1, int lateMembers = 0) =>
        TeamMates.TellTreasure(level, collected, own, [9, 8, 7, 6, 5], lateMembers);

    TeamTreasureWindow Open()
    {
        game.ShowHome();
        return game.Game.Open<TeamTreasureWindow>(steps: 60);
    }

    static TextButton[] Buttons(TeamTreasureWindow window) => [.. window.Visible<TextButton>()];

    [Theory]
    [InlineData(1, 800, 30)]
    [InlineData(2, 1500, 40)]
    [InlineData(6, 8000, 100)]
    [InlineData(7, 8000, 100)]                               // unknown levels count as the highest one
    [InlineData(0, 8000, 100)]
    public void Needed_points_and_coins_of_the_last_chest_grow_with_the_treasure_level(int level, int needed, int coins)
    {
        TeamMates.Begin(Treasure, hoursLeft: 5);
        Collect(9000, level: level);
        Assert.Equal((needed, needed, coins), (Treasure.FinalThreshold, Treasure.GetCappedProgress(), Treasure.GetStagePrize(2).gold));
    }

    /// <summary>The player has the first place in a team that has opened all chests.</summary>
    [Fact]
    public void All_chests_can_be_claimed_at_once_which_ends_the_treasure()
    {
        TeamMates.Begin(Treasure, hoursLeft: 5);
        Collect(800);
        var coins = Inventory.gold.Value;

        Assert.Equal(
            Goods.Of(
                coins: 30, rockets: 1, bombs: 1, colourBalls: 3, hammers: 1, crossRockets: 1, ferrisWheels: 1,
                lifeMinutes: 45, rocketMinutes: 45, bombMinutes: 45, colourBallMinutes: 45),
            Treasure.ClaimPrize());
        Assert.Equal(new(), Treasure.ClaimPrize());
        Assert.Equal(coins + 30, Inventory.gold);

        game.ShowHome();
        Assert.DoesNotContain(game.Screen.Visible<HomeEntry>(), static entry => entry.Collects(LevelToken.teamTreasure));
        Assert.False(((ITokenReceiver)Treasure).IsOpen);
    }

    [Theory]
    [InlineData(249, 0, 0)]
    [InlineData(499, 0, 1)]
    [InlineData(640, 0, 2)]
    [InlineData(640, 4, 0)]                                  // joined the team after the start
    public void Every_member_who_has_contributed_can_open_the_reached_chests(int collected, int own, int chests)
    {
        TeamMates.Begin(Treasure, hoursLeft: 5);
        Collect(collected, own, lateMembers: 1);
        Assert.Equal(chests, Enumerable.Range(0, TeamTreasureManager.Chests).Count(Treasure.CanClaimStagePrize));
    }

    [Fact]
    public void New_chests_open_in_the_window_and_are_claimed_one_by_one()
    {
        TeamMates.Begin(Treasure, hoursLeft: 5);
        Collect(100);
        var window = Open();
        Assert.Empty(Buttons(window));

        Collect(640);
        game.Game.Step(2);
        Assert.Empty(Buttons(window));
        game.Game.Step(60);
        Assert.Equal(2, Buttons(window).Length);

        game.Game.Tap(Buttons(window)[0]);                   // no server has confirmed the time
        Assert.False(Treasure.HasOpened(0));
        window.OnTimeValidated(true);
        game.Game.Step(60);
        game.Game.Tap(Buttons(window)[0]);
        game.Game.Step(2);
        Assert.Equal((true, false), (Treasure.HasOpened(0), Treasure.HasOpened(1)));
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
        Assert.Single(Buttons(window));
    }

    [Fact]
    public void Buttons_of_reached_chests_are_grey_for_members_who_joined_late()
    {
        TeamMates.Begin(Treasure, hoursLeft: 5);
        Collect(640, own: 4, lateMembers: 1);
        var window = Open();
        Assert.Equal(["ui/button-grey", "ui/button-grey"], Buttons(window).Select(static button => button.Image));

        Collect(640);
        game.Game.Step(60);
        Assert.Equal(["ui/button-green", "ui/button-green"], Buttons(window).Select(static button => button.Image));
    }
}

using System.Numerics;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Settings;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.Teams;

public sealed class TeamPageTests : IDisposable
{
    readonly MapGame game = new(level: 120);

    public void Dispose() => game.Dispose();

    static void SetTeam(bool isMember) => VantrelHelper.Instance.SetTeam(isMember ? "21" : "", "21", "Honeybees");

    /// <param name="type">Page for players without a team: 0 is the list of teams, 2 the form for a new team.</param>
    MainGroupWindow ShowPage(int type = 0)
    {
        TeamDataManager.Instance.UIType = type;
        var home = game.ShowHome();
        home.ShowTeamTab();
        game.Game.Step(30);
        return home;
    }

    string View
    {
        get
        {
            var parts = game.Screen.Visible<MainGroup_Team>().Single().Visible<Element>();
            return parts.Last(static part => part.GetType().Namespace == typeof(TeamJoin).Namespace).GetType().Name;
        }
    }

    /// <summary>The page notices within a second that the network is gone or back.</summary>
    [Theory]
    [InlineData(18, false, nameof(Team_Locking), nameof(Team_Locking))]
    [InlineData(19, false, nameof(TeamJoin), nameof(Team_NoNet))]
    [InlineData(19, true, nameof(TeamMessage), nameof(Team_NoNet))]
    public void The_team_page_depends_on_level_membership_and_network(int levelIndex, bool isMember, string online, string offline)
    {
        game.Reach(levelIndex);
        SetTeam(isMember);
        ShowPage();
        Assert.Equal(online, View);

        game.Game.Device.IsNetworkReachable = false;
        game.Game.Step(61);
        Assert.Equal(offline, View);
        game.Game.Device.IsNetworkReachable = true;
        game.Game.Step(61);
        Assert.Equal(online, View);
    }

    [Fact]
    public void The_team_page_asks_for_a_name_once_if_the_player_stays_there()
    {
        UserNameManager.Instance.SetHasInputName(false);
        game.Reach(18);
        var home = game.ShowHome();
        Select(MainTab.team);                                // teams are not unlocked yet
        game.Game.Step(120);
        Assert.False(MapGame.IsOpen<InputNameWindow>());

        game.Reach(19);
        Select(MainTab.home);
        game.Game.Step(30);
        Select(MainTab.chapter);
        game.Game.Step(120);
        Assert.False(MapGame.IsOpen<InputNameWindow>());

        Select(MainTab.team);
        game.Game.Step(17);                                  // the window opens after a third of a second
        Assert.False(MapGame.IsOpen<InputNameWindow>());
        game.Game.Step(4);
        Assert.True(MapGame.IsOpen<InputNameWindow>());

        PanelHelper.HidePanel<InputNameWindow>();
        Select(MainTab.home);
        game.Game.Step(60);
        Select(MainTab.team);
        game.Game.Step(60);
        Assert.False(MapGame.IsOpen<InputNameWindow>());

        void Select(MainTab tab) => game.Game.Tap(home.Visible<TabButton>().ElementAt(tab - MainTab.shop));
    }

    [Fact]
    public void The_chat_opens_at_its_end_and_a_sideways_drag_turns_the_page()
    {
        Gallery.Scenes["TeamChat"](60);
        game.Game.Step(90);
        var (list, home) = (game.Screen.Visible<TeamMessage>().Single().Visible<Scroll>().Single(), MainGroupWindow.Instance!);
        Assert.True(list.Offset > 0 && list.Offset == list.MaxOffset);

        game.Game.Drag(list.OnStage, list.OnStage + new Vector2(0, 60));
        Assert.InRange(list.MaxOffset - list.Offset, 30, 60);
        game.Game.Drag(list.OnStage, list.OnStage + new Vector2(150, 0));
        Assert.Equal(MainTab.home, home.currentTab);
    }

    /// <summary>The player has no life left and is about to start a level.</summary>
    [Fact]
    public void The_team_page_closes_all_windows_that_cover_it()
    {
        var home = game.ShowHome();
        game.Game.Open<LevelPreviewWindow>();
        game.Game.Open<TeamLivesWindow>(steps: 30);
        game.Game.Tap("Join");
        Assert.Equal(MainTab.team, home.currentTab);
        Assert.Equal([nameof(MainGroupWindow)], game.Game.Windows);
    }

    [Theory]
    [InlineData(18, "Teams open at level 20", false)]
    [InlineData(19, "Teammates give each other lives", true)]
    public void Windows_with_free_lives_ask_players_to_join_a_team_only_if_teams_are_open(int levelsWon, string says, bool canJoin)
    {
        game.Reach(levelsWon);
        foreach (var window in (WindowBase[])[game.Game.Open<TeamLivesJoinWindow>(), game.Game.Open<TeamLivesWindow>()])
        {
            Assert.Contains(window.Visible<Text>(), text => text.Value.StartsWith(says));
            Assert.Equal(canJoin, window.Visible<Text>().Any(static text => text.Value == "Join"));
        }
    }

    [Fact]
    public void The_minimum_level_of_a_new_team_is_limited_by_the_level_of_its_creator()
    {
        ShowPage(type: 2);
        var level = game.Screen.Visible<Stepper>().Last();
        game.Game.Tap(level.Less);
        Assert.Equal("0", level.Value.Value);
        foreach (var expected in (string[])["50", "100", "100"])
        {
            game.Game.Tap(level.More);
            Assert.Equal(expected, level.Value.Value);
        }
        Assert.Contains(game.Screen.Visible<SimpleInfoTipWindow>().Single().Visible<Text>(), static tip => tip.Value.Contains("150"));
    }

    [Fact]
    public void Creating_a_team_without_enough_coins_opens_the_shop()
    {
        PlayerDataManager.Instance.inventory.gold.Value = 49;
        var home = ShowPage(type: 2);
        var field = game.Screen.Visible<InputField>().First();
        field.Value = "Two";
        game.Game.Tap(game.Screen.Visible<CoinButton>().Single());
        Assert.Equal(MainTab.shop, home.currentTab);
    }

    /// <summary>A player who has been in a team before is never invited.</summary>
    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 0)]
    public void A_player_without_a_team_is_invited_once(bool isMember, int times)
    {
        Managers.Restrict<IMapPopUpSource>(nameof(TeamDataManager));
        SetTeam(isMember);
        string[] opened = [.. game.Visit()];
        SetTeam(false);
        Assert.Equal(times, opened.Concat(game.Visit()).Count(nameof(TeamJoinTipWindow).Equals));
    }

    [Theory]
    [InlineData(45, "45s ago")]
    [InlineData(3605, "1h 5s ago")]
    [InlineData(86399, "23h 59m ago")]
    [InlineData(86400, "1d")]
    [InlineData(90061, "1d 1h")]
    public void ShowAgo_uses_at_most_two_units(int seconds, string expected)
    {
        var text = new Text(new(30, 0));
        game.Screen.Add(text.ShowAgo(seconds));
        game.Game.Step();
        Assert.Equal(expected, text.Value);
    }

    [Fact]
    public void A_double_click_changes_only_once_who_can_join_a_team()
    {
        var terms = new TeamTerms();
        game.Screen.Add(terms);
        game.Game.Step(2);

        for (var click = 0; click < 2; click++) game.Game.Tap(terms.Visible<Stepper>().First().More);

        Assert.Equal(TeamTerms.Closed, terms.Status);
    }
}

using Cubegrove.Game.App;
using Cubegrove.Game.App.Look;
using Cubegrove.Game.Backend;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Teams;
namespace Cubegrove.Server.Tests;

/// <summary>The team page, used by two players on the same server.</summary>
public sealed class TeamPageTests : ServerTestBase
{
    readonly Client anna, ben;

    public TeamPageTests() => (anna, ben) = (OpenTeamPage("Anna"), OpenTeamPage("Ben"));

    static VantrelHelper Servers => VantrelHelper.Instance;
    static PlayerInventory Player => PlayerDataManager.Instance.inventory;

    /// <summary>Opens the team page for a player at level 121.</summary>
    Client OpenTeamPage(string name)
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        Gallery.Scenes["level_Main"](121);
        client.RunUntil(static () => MainGroupWindow.Instance is { IgnoresInput: true });
        LevelMapLoaded.Instance!.FinishChainStay();          // prevents windows that open by themselves while the server is slow
        client.RunUntil(static () => Servers.HasLogin);
        UserNameManager.Instance.SetUserName(name);
        UserNameManager.Instance.SetHasInputName(true);
        MainGroupWindow.Instance!.ShowTeamTab();
        client.Game.Step(30);
        return client;
    }

    static T Find<T>(Client client) where T : Node => client.Game.Screen.All<T>().Last(static node => node.Shown);
    static T? FindShown<T>(Client client) where T : Node => client.Game.Screen.All<T>().LastOrDefault(static node => node.Shown);

    /// <summary>Visible buttons with this caption that are not covered by anything.</summary>
    static IEnumerable<Button> Buttons(Client client, string caption) =>
        from button in client.Game.Screen.All<Button>()
        where button.Shown && button.All<Text>().Any(text => text.Shown && text.Value == caption)
        where client.Game.Screen.NodeAt(button.OnStage)?.Nearest<Button>() == button
        select button;

    static void Tap(Client client, string caption)
    {
        client.RunUntil(() => Buttons(client, caption).Any());
        client.Game.Step(30);                                // a player needs some time to react
        client.RunUntil(() => Buttons(client, caption).Any());   // the button may have moved meanwhile
        client.Game.Tap(Buttons(client, caption).Last());
    }

    static void Write(Client client, InputField field, string text)
    {
        field.TakeFocus();
        client.Game.Screen.Keys.Type(text);
        client.Game.Step();
    }

    static void CreateTeam(Client client)
    {
        using var entry = client.Game.Running.Enter();
        Player.gold.Value = 120;
        Tap(client, "Create");
        Write(client, client.Game.Screen.All<InputField>().First(static field => field.Shown), "Two");
        client.HoldsAnswers = true;
        var create = Find<CoinButton>(client);
        client.Game.Tap(create);
        client.Game.Step(6);
        client.Game.Tap(create);
        client.Game.Step(10);
        Assert.Equal(120, Player.gold);
        client.HoldsAnswers = false;
        client.RunUntil(() => FindShown<TeamMessage>(client) != null);
    }

    void CreateAndJoinTeam()
    {
        CreateTeam(anna);
        using var entry = ben.Game.Running.Enter();
        Tap(ben, "Search");
        Write(ben, Find<InputField>(ben), "two");
        ben.Game.Screen.Keys.Down(Key.Enter);
        Tap(ben, "View");
        Tap(ben, "Join");
        ben.RunUntil(() => FindShown<TeamMessage>(ben) != null);
    }

    [Fact]
    public void A_team_is_created_once_despite_a_double_tap_and_found_by_its_name()
    {
        CreateAndJoinTeam();

        using (anna.Game.Running.Enter()) Assert.Equal((70, 1), (Player.gold, anna.RequestPaths.Count("v1/createTeam".Equals)));
        using var entry = ben.Game.Running.Enter();
        Assert.Equal(
            ("Two", MainTab.team, false),
            (Servers.TeamName, MainGroupWindow.Instance!.currentTab, FindShown<TeamInfoWindow>(ben) != null));
    }

    [Fact]
    public void A_chat_message_is_shown_at_once_wraps_and_reaches_the_other_player()
    {
        const string text = "<color=#ff0000>Wonderful, and now a word without end: " +
            "aaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaaa";
        CreateAndJoinTeam();
        using (anna.Game.Running.Enter())
        {
            anna.HoldsAnswers = true;
            for (var lines = 0; lines < 8; lines++) SendMessage(anna, lines < 7 ? text : "Short");

            var (rows, list) = (anna.Game.Screen.All<TeamMessage_Chat>().Where(static row => row.Active).ToArray(), Find<Scroll>(anna));
            Assert.True(rows[^1].mData.IsSending);
            Assert.Equal(list.MaxOffset, list.Offset);
            Assert.True(rows[^2].Box.Height > rows[^1].Box.Height + 60);
            Assert.All(rows.Zip(rows.Skip(1)), static pair => Assert.Equal(pair.First.Box.Bottom + 14, pair.Second.Box.Y, .01));
            Assert.Empty(anna.Game.Screen.Overflowing());
            anna.HoldsAnswers = false;
            anna.RunUntil(() => rows.All(static row => row.Destroyed || !row.mData.IsSending));
            Assert.False(rows[^1].Destroyed);                // kept after the server has confirmed it

            anna.IsOffline = true;
            SendMessage(anna, "Lost");
            anna.RunUntil(() => Find<InputField>(anna).Value == "Lost");
            Assert.NotNull(FindShown<SimpleInfoTipWindow>(anna));            // says that there is no connection
            Assert.DoesNotContain(Servers.GetTeamMsgList(), static message => message.IsSending);
        }
        using var entry = ben.Game.Running.Enter();
        ben.Game.Step(60 * 31);                              // the page asks for news every 30 seconds
        ben.RunUntil(() => ben.Game.Screen.All<Text>().Any(static shown => shown.Value == "Short"));
        Assert.Contains(ben.Game.Screen.All<Text>(), static shown => shown.Value == text);

        static void SendMessage(Client client, string text)
        {
            Write(client, Find<InputField>(client), text);
            client.Game.Screen.Keys.Down(Key.Enter);
            client.Game.Step();
        }
    }

    /// <summary>
    /// The player taps all buttons quickly, and the first claim is lost. There must still be exactly two lives in the end.
    /// </summary>
    [Fact]
    public void Requested_lives_are_given_and_claimed_once()
    {
        CreateAndJoinTeam();
        for (var life = 0; life < 2; life++)
        {
            using (anna.Game.Running.Enter())
                if (life == 0) Tap(anna, "Ask for lives"); else Servers.RequestTeamHelp();
            anna.RunUntil(() => Servers.GetTeamMsgList()[0] is { MsgType: TeamMsgType.Help, IsSending: false });
            using var helping = ben.Game.Running.Enter();
            Player.gold.Value = 10;
            Assert.True(ben.SendRequest(static (servers, answer) => servers.QueryTeamMsg(answer)));
            Tap(ben, "Help");
            Assert.Equal(12, Player.gold);
            ben.WaitForAnswers();                            // the next request for lives replaces this one
        }
        using var entry = anna.Game.Running.Enter();
        Player.live.Value = 3;
        MainGroupWindow.Instance!.ShowShopTab();             // the team page also requests them
        PanelHelper.ShowPanel<BuyLiveWindow>();
        anna.RunUntil(static () => PlayerDataManager.WaitingGifts == 2);
        Tap(anna, "Free lives");
        anna.Game.Step(30);
        var isLost = false;
        anna.Sending += (path, _) =>
        {
            if (isLost || !path.EndsWith("completeUserEmail")) return;
            isLost = true;
            throw new HttpRequestException("The first claim gets lost.");
        };
        foreach (var take in Buttons(anna, "Take").ToArray()) anna.Game.Tap(take);

        while (Player.live < 5)
        {
            anna.RunUntil(() => Player.live == 5 || Buttons(anna, "Take").Any());
            if (Player.live < 5) Tap(anna, "Take");
        }
        Assert.True(isLost);
        var updates = 0;
        Servers.MailsChanged += () => updates++;
        Servers.QueryEmail();
        anna.RunUntil(() => updates > 0);
        Assert.Equal((5, 0), (Player.live, PlayerDataManager.WaitingGifts));
    }

    /// <summary>The player opens the team from the battle window, which has opened by itself.</summary>
    [Fact]
    public void After_joining_a_team_from_an_automatic_window_the_page_accepts_input()
    {
        CreateTeam(anna);
        string team;
        using (anna.Game.Running.Enter()) team = Servers.TeamId;
        using var entry = ben.Game.Running.Enter();
        var home = MainGroupWindow.Instance!;
        home.ShowShopTab();
        home.IgnoresInput = true;
        PanelHelper.ShowPanel<TeamBattleWindow>();
        TeamInfoWindow.Open(team);
        Tap(ben, "Join");
        ben.RunUntil(() => FindShown<TeamMessage>(ben) != null);
        ben.Game.Step(30);

        ben.Game.Tap(Find<TeamMessage>(ben).All<TextButton>().First());
        Assert.NotNull(FindShown<TeamInfoWindow>(ben));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_learns_that_a_team_has_closed_or_broken_up_before_the_tap_on_join(bool isBrokenUp)
    {
        CreateTeam(anna);
        string team;
        using (anna.Game.Running.Enter()) team = Servers.TeamId;
        using var entry = ben.Game.Running.Enter();
        TeamInfoWindow.Open(team);
        ben.RunUntil(static () => Servers.TempTeamData != null);
        Assert.True(anna.SendRequest((servers, answer) =>
        {
            if (isBrokenUp) servers.LeaveTeam(answer); else servers.EditTeam("1", "", status: 0, minLevel: 0, answer);
        }));

        Tap(ben, "Join");
        ben.RunUntil(() => FindShown<SimpleInfoTipWindow>(ben) != null);
        Assert.Contains(
            "This team takes no new members right now.",
            Find<SimpleInfoTipWindow>(ben).All<Text>().Select(static text => text.Value.Replace('\u00a0', ' ')));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_leader_can_remove_a_member(bool hasLeft)
    {
        CreateAndJoinTeam();
        using (ben.Game.Running.Enter())
        {
            TeamInfoWindow.Open(Servers.TeamId);
            ben.RunUntil(() => Buttons(ben, "Leave").Any());
        }
        using (anna.Game.Running.Enter())
        {
            TeamInfoWindow.Open(Servers.TeamId);
            anna.RunUntil(() => FindShown<TeamMemberElement>(anna) != null);
            anna.Game.Step(60);
            if (hasLeft) Assert.True(ben.SendRequest(static (servers, answer) => servers.LeaveTeam(answer)));
            var member = anna.Game.Screen.All<TeamMemberElement>().Single(static row =>
                row.Shown && !row.All<Text>().Any(static text => text.Shown && text.Value == "Captain"));
            anna.Game.Tap(member.All<Portrait>().Single());  // a tap on any part of the row counts
            Tap(anna, "Remove");
            anna.RunUntil(() => anna.Game.Screen.All<TeamMemberElement>().Count(static row => row.Shown) == 1);
        }
        using var entry = ben.Game.Running.Enter();
        ben.Game.Step(60 * 31);                              // the page asks for news every 30 seconds
        ben.RunUntil(() => FindShown<TeamJoin>(ben) != null);
        Assert.Null(FindShown<TeamInfoWindow>(ben));
    }
}

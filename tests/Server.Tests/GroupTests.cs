using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Roles;
using Cubegrove.Game.Services;
namespace Cubegrove.Server.Tests;

public sealed class GroupTests : ServerTestBase
{
    [Fact]
    public void Names_and_scores_of_a_group_are_still_known_after_an_offline_restart()
    {
        var (store, files) = (new Store(), host.NewFolder());
        var client = host.AddClient(store, files);
        var ben = host.AddClient().LogIn("Ben");
        IEnumerable<(string Name, int Portrait, int Cups)> members;
        using (client.Game.Running.Enter())
        {
            var race = CupRaceManager.Instance;
            race.BeginNow(hours: 1);
            race.AddTokens(3);
            client.VisitMap(() => VantrelHelper.Instance.HasLogin);
            client.VisitMap(() => race.HasGroup);
            var group = VantrelHelper.Instance.GetGroupId(race.Category);
            var (start, end) = (Milliseconds(race.StartTime), Milliseconds(race.EndTime));
            ben.Ask(sdk => sdk.GroupJoin(ben.Id, start, end, """{"PortraitId":4,"Name":"Ben"}""", race.Category, 0));
            ben.Ask(sdk => sdk.GroupSaveData(ben.Id, group, """{"CupCount":7}""", race.Category));

            Assert.True(client.SendRequest((servers, answer) => servers.QueryGroupMember(race.Category, answer)));

            members = Describe();
            Assert.Contains(("Ben", 4, 7), members);
            Assert.Contains((UserNameManager.Instance.UserName, UserPortraitManager.Instance.PortraitId, 3), members);
        }

        using var later = new Client(new("http://127.0.0.1:1"), store: store, files: files);
        using var entry = later.Game.Running.Enter();
        Assert.Equal(members, Describe());

        static (string Name, int Portrait, int Cups)[] Describe() =>
        [
            .. from member in VantrelHelper.Instance.GetGroupRankData(0)
               select (member.Player.Name, member.Player.PortraitId, member.Player.CupCount),
        ];
        static long Milliseconds(DateTime time) => (long)(time - DateTime.UnixEpoch).TotalMilliseconds;
    }

    [Fact]
    public void Cups_won_without_a_network_before_the_end_of_a_race_still_bring_a_prize()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        var race = JoinCupRace(client);
        LetTimePass(client, TimeSpan.FromDays(1));
        client.VisitMap(() => race.OwnPlace > 10);           // simulated players have won more cups in the meantime

        client.IsOffline = true;
        race.AddTokens(500);
        LetTimePass(client, TimeSpan.FromDays(1));
        PanelHelper.ShowPanel<CupRaceWindow>();
        client.Game.Step();
        Assert.False(race.CheckExpire());

        client.IsOffline = false;
        client.VisitMap(() => race.OwnPlace == 0);
        Assert.True(race.CanClaimPrize);
    }

    /// <summary>The race seems to be over, and its window shows the result.</summary>
    [Fact]
    public void A_race_goes_on_after_the_clock_was_ahead()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        var race = JoinCupRace(client);
        LetTimePass(client, TimeSpan.FromDays(1));
        client.VisitMap(() => race.OwnPlace > 10);           // a prize would keep the race
        client.WaitForAnswers();
        client.Game.MoveClock(TimeSpan.FromDays(2));
        client.VisitMap(static () => LevelMapLoaded.Instance!.IsOver);
        PanelHelper.ShowPanel<CupRaceWindow>();
        client.WaitForAnswers();
        MapUpkeep.RenewEvents();                             // as when the window closes

        client.Game.MoveClock(TimeSpan.FromDays(-2));
        client.VisitMap(static () => LevelMapLoaded.Instance!.IsOver);
        client.WaitForAnswers();
        Assert.Equal((true, true, 1), (race.IsRunning, race.HasGroup, race.Progress));
    }

    /// <summary>The map requests the ranking only during a visit.</summary>
    [Fact]
    public void A_race_that_is_opened_after_hours_on_the_home_screen_shows_the_newest_ranking()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        var race = JoinCupRace(client);
        var place = race.OwnPlace;
        LetTimePass(client, TimeSpan.FromHours(8));
        PanelHelper.ShowPanel<CupRaceWindow>();
        client.RunUntil(() => race.OwnPlace > place);        // simulated players have won more cups in the meantime
    }

    /// <summary>The map has just requested the scores and the messages.</summary>
    [Fact]
    public void A_race_and_the_chat_request_nothing_right_after_a_visit_to_the_map()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        JoinCupRace(client);
        Assert.True(client.SendRequest(static (servers, answer) => servers.CreateTeam("3", "Two", "", status: 1, minLevel: 0, answer)));
        client.VisitMap(static () => LevelMapLoaded.Instance!.IsOver);
        client.WaitForAnswers();
        var requests = Count();

        PanelHelper.ShowPanel<CupRaceWindow>();
        PanelHelper.HidePanel<CupRaceWindow>();
        MainGroupWindow.Instance!.ShowTeamTab();
        client.Game.Step(60);
        client.WaitForAnswers();
        Assert.Equal(requests, Count());

        int Count() => client.RequestPaths.Count(static path => path is "v3/queryGroup" or "v1/queryTeamMsg");
    }

    /// <summary>Begins a race of two days, in which the player has won one cup and has rivals. Waits until the visit to the map is over.</summary>
    static CupRaceManager JoinCupRace(Client client)
    {
        var race = CupRaceManager.Instance;
        Managers.Restrict<IMapPopUpSource>();
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        race.BeginNow(days: 2);
        race.AddTokens(1);
        client.VisitMap(static () => VantrelHelper.Instance.HasLogin);
        client.VisitMap(() => race.HasGroup && LevelMapLoaded.Instance!.IsOver);
        return race;
    }

    void LetTimePass(Client client, TimeSpan time)
    {
        client.Game.MoveClock(time);
        host.Now += time;
    }

    /// <summary>The player has won all levels, so no level brings him back to the map, where races begin.</summary>
    [Fact]
    public void The_invitation_to_a_race_that_is_over_leads_to_the_next_one()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        var race = ClearanceManager.Instance;
        OnlineParamDebugManager.Instance.LoadDefaults();
        ProgressManager.Instance.SetAllStarsThree();
        LetTimePass(client, new DateTime(2026, 1, 11) - Clock.UtcNow);
        client.VisitMap(() => race.IsRunning);
        LetTimePass(client, TimeSpan.FromDays(2));           // a new race begins every Monday
        Assert.False(race.IsRunning);

        PanelHelper.ShowPanel<ClearanceStartWindow>();
        client.RunUntil(() => race.IsRunning);
    }

    /// <summary>The player closes a finished race before a slow server has answered, and the next race begins.</summary>
    [Fact]
    public void A_late_answer_does_not_bring_back_a_finished_race()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        var race = SkyRaceManager.Instance;
        ProgressManager.Instance.UpdateLevelStars(30, 3);
        race.BeginNow(hours: 5);
        client.VisitMap(() => VantrelHelper.Instance.HasLogin);
        Assert.True(client.SendRequest((_, answer) => race.Join(answer)));
        race.AddTokens(15);
        client.VisitMap(() => race.CanClaimPrize);
        var releaseAnswer = client.SendAndHoldAnswer("v3/queryGroup", race.Query);

        race.ClaimPrize();
        race.CheckExpire();
        race.BeginNow(hours: 5);
        releaseAnswer();
        race.Query();                                        // must do nothing, because the player has not joined a group yet
        client.SendRequest((servers, done) => servers.ValidateTime(done));            // waits until all earlier answers have arrived

        Assert.Equal((false, false), (race.HasGroup, race.CanClaimPrize));
        Assert.False(PanelHelper.GetPanel<SimpleInfoTipWindow>() is { Shown: true });
    }

    /// <summary>A player whose clock is wrong must not look for a fault in the connection.</summary>
    [Theory]
    [InlineData(false, "Your clock is wrong. Please set it.")]
    [InlineData(true, "No internet. Check your connection.")]
    public void Who_cannot_join_a_race_is_told_why(bool isOffline, string reason)
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        SkyRaceManager.Instance.BeginNow(hours: 5);
        client.VisitMap(static () => VantrelHelper.Instance is { HasLogin: true, IsTimeValid: true });
        client.Game.MoveClock(TimeSpan.FromMinutes(10));
        client.IsOffline = isOffline;

        Assert.False(client.SendRequest(static (_, answer) => SkyRaceManager.Instance.Join(answer)));

        var tip = PanelHelper.GetPanel<SimpleInfoTipWindow>()!.All<Text>().Single();
        Assert.Equal(reason, tip.Value.Replace('\u00a0', ' '));
    }

    /// <summary>Answers every ranking request with this number of players, each one level below the one before.</summary>
    sealed class RankingServer(int players) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel)
        {
            object?[] rows =
            [
                .. Enumerable.Range(0, players)
                    .Select(static i => new object?[] { $"{i}", "", "", $$"""{"CurLevel":{{500 - i}}}""" }),
            ];
            object?[] answer = [200, 10, new Dictionary<int, object?> { [1] = rows }, 0L];
            var content = new ByteArrayContent(Wire.Scramble(Wire.Write([answer])));
            return Task.FromResult<HttpResponseMessage>(new() { Content = content });
        }
    }

    [Theory]
    [InlineData(100, 100, "100+")]
    [InlineData(150, 200, "151")]
    public void An_unranked_player_is_shown_behind_the_ranking_whose_length_is_rounded_up_to_hundreds(int players, int length, string place)
    {
        var store = new Store();
        store.Set("Vantrel_UserId", "me");
        using var client = new Client(new("http://localhost"), () => new RankingServer(players), store);
        using var entry = client.Game.Running.Enter();
        var received = false;
        VantrelHelper.Instance.RankReceived += () => received = true;
        VantrelHelper.Instance.QueryRank(RankType.Global);
        client.RunUntil(() => received);

        var ranking = RankingDataManager.Instance;
        ranking.BuildLevelRanking(RankType.Global);

        Assert.Equal((length, players + 1), (ranking.RankMax, ranking.Entries.Count));
        Assert.Equal((place, true), (ranking.Entries[^1].PlaceText, ranking.Entries[^1] == ranking.SelfEntry));
    }
}

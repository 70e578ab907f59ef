using System.Security.Cryptography;
using System.Text;
using Cubegrove.Game.App;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Calendar;
using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Roles;
namespace Cubegrove.Server.Tests;

public sealed class OlderServiceTests : ServerTestBase
{
    sealed class StarRankingReceiver : IActivityRankingReceiver
    {
        public (List<ActivityRankField> Players, int OwnPlace)? Received { get; private set; }
        public ActivityRankType Type => ActivityRankType.star;
        public void MergeServerRanking(List<ActivityRankField> players, int ownPlace) => Received = (players, ownPlace);
    }

    Client AddClient(string device, out StarRankingReceiver receiver)
    {
        var client = host.AddClient();
        client.Game.Running.Store.Set("UserUniqueID", device);
        using var entry = client.Game.Running.Enter();
        Managers.Add(receiver = new());
        return client;
    }

    [Fact]
    public void Players_on_similar_levels_are_ranked_together()
    {
        var anna = AddClient("device of Anna", out var annasRanking);
        var ben = AddClient("device of Ben", out _);
        var zoe = AddClient("device of Zoe", out var zoesRanking);
        Upload(anna, 1200, level: 450);
        Upload(ben, 3000, level: 599);
        Pull(zoe, level: 2000, () => zoesRanking.Received != null);

        Pull(anna, level: 450, () => annasRanking.Received != null);

        var seen = annasRanking.Received!.Value;
        Assert.Equal([3000, 1200], seen.Players.Select(static player => player.score).Take(2));
        Assert.InRange(seen.Players[2].score, 1, 100);       // a simulated player
        Assert.Equal(1, seen.OwnPlace);
        Assert.Equal(("device of Anna", 32), (seen.Players[1].fbid, seen.Players[0].fbid.Length));
        Assert.InRange(zoesRanking.Received!.Value.Players[0].score, 1, 100);
        // the date and the number of the level group
        Assert.Equal((2023091002, 2023091005), (anna.Game.Running.Store.Get("StarRankId", 0), zoe.Game.Running.Store.Get("StarRankId", 0)));

        static void Upload(Client client, int stars, int level)
        {
            using var entry = client.Game.Running.Enter();
            CloudData.Instance.UploadActivityProgress(stars, level, ActivityRankType.star);
            client.WaitForAnswers();
        }

        static void Pull(Client client, int level, Func<bool> isAnswered)
        {
            using var entry = client.Game.Running.Enter();
            CloudData.Instance.PullActivityRank(level, ActivityRankType.star);
            client.RunUntil(isAnswered);
        }
    }

    /// <summary>A ranking shows players to each other, and their ids would allow others to log in.</summary>
    [Fact]
    public void Rankings_remain_readable_whatever_a_player_sends_and_hide_the_accounts()
    {
        const string code = "ABCD-EFGH-JKLM", service = "/vantrel/public/?s=Server_ActiveRankID.";
        (string, string)[] group = [("activeType", "collectstar"), ("rankId", "2023091002")];
        var client = host.AddClient();
        Ask("uploadUserInfo", [.. group, ("fbid", code), ("progress", "99999999999")]);    // without a name
        for (var i = 0; i < 3; i++)
            Ask("uploadUserInfo", [.. group, ("fbid", $"{i}"), ("FbName", new('a', 3_000_000)), ("progress", "9000")]);

        var ranking = Ask("pullActiveRank", [.. group, ("fbid", "Anna")]);

        Assert.Equal(3, ranking!.Split("\"score\":9000").Length - 1);
        Assert.Contains($"\"score\":{int.MaxValue},", ranking);                            // games can't read larger numbers
        Assert.DoesNotContain(code, ranking);
        Assert.DoesNotContain(Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(code))), ranking);

        string? Ask(string operation, (string, string)[] fields) => client.Ask(sdk => sdk.PostForm(service + operation, fields));
    }

    /// <summary>The game sends the bells when the level is won, and requests the ranking at the next visit to the map.</summary>
    [Fact]
    public void Bells_of_a_won_level_are_ranked()
    {
        var client = AddClient("device of Anna", out _);
        using var entry = client.Game.Running.Enter();
        EventGate.Open();
        var bells = CollectActivityManager.Instance;
        bells.TryStart();
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[0];
        for (var i = 0; i < 7; i++) ((IBellCollector)bells).OnBell(0, 0);
        ((ILevelWonListener)bells).OnLevelWon(3);
        client.WaitForAnswers();

        ((IMapPreparation)BellRankingDataManager.Instance).PrepareForMap();
        client.RunUntil(() => bells.OwnPlace != null);

        Assert.Equal((2, 7), (client.RequestPaths.Count, BellRankingDataManager.Instance.Entries[bells.OwnPlace!.Value].score));
    }

    sealed class FixedAnswer(string text) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) =>
            Task.FromResult<HttpResponseMessage>(new() { Content = new StringContent(text) });
    }

    /// <summary>While an answer is awaited, the contest's window shows a loading symbol whenever it is opened.</summary>
    [Theory]
    [InlineData("?")]
    [InlineData("""{"code":0,"data":{"list":[{"fbname":"a player without an id","score":5}],"rank":0}}""")]
    public void A_damaged_ranking_counts_as_no_answer(string answer)
    {
        using var client = new Client(new("http://localhost"), () => new FixedAnswer(answer));
        using var entry = client.Game.Running.Enter();
        EventGate.Open();
        CollectActivityManager.Instance.TryStart();
        var ranking = BellRankingDataManager.Instance;
        ((IMapPreparation)ranking).PrepareForMap();
        ranking.RequestRanking();
        Assert.True(ranking.IsAwaited);

        client.RunUntil(() => !ranking.IsAwaited);

        Assert.Empty(ranking.Entries);
    }

    [Fact]
    public void Who_logs_in_or_out_during_a_contest_is_ranked_once()
    {
        var client = AddClient("device of Anna", out _);
        using var entry = client.Game.Running.Enter();
        EventGate.Open();
        var (bells, ranking, answers) = (CollectActivityManager.Instance, BellRankingDataManager.Instance, 0);
        bells.TryStart();
        GamePlay.mLevelInfo = ProgressManager.Instance.levels[0];
        for (var i = 0; i < 300; i++) ((IBellCollector)bells).OnBell(0, 0);
        ((ILevelWonListener)bells).OnLevelWon(3);
        client.WaitForAnswers();
        ranking.Changed += () => answers++;

        foreach (var account in (string[])["", "fb-1|Anna", ""])
        {
            var phone = client.Game.Device.Answers;
            (phone["HasLoginFacebook"], phone["GetSelfFacebookInfo"]) = (account == "" ? 0 : 1, account);
            var before = answers;
            ((IMapPreparation)ranking).PrepareForMap();
            client.RunUntil(() => answers > before);
            Assert.Equal([300], ranking.Entries.Select(static player => player.score).Where(static score => score > 100));
        }
    }

    /// <summary>The game tries three times, and then again at its next start.</summary>
    [Fact]
    public void A_player_record_is_sent_again_after_a_failure()
    {
        var client = AddClient("device of Anna", out _);
        client.Game.Device.Answers["GetSelfFacebookInfo"] = "fb-1|Anna";
        client.IsOffline = true;
        using var entry = client.Game.Running.Enter();

        CloudData.Instance.FirstAddUser("{}");

        client.RunUntil(() => client.Game.Running.Store.Get("FirstAddUserState", 1) == 0);
        Assert.Equal(3, client.RequestPaths.Count);
    }

    [Fact]
    public void A_server_that_cannot_start_counts_as_no_answer()
    {
        static GameServer Fail() => throw new IOException("The disk is full.");
        using var client = new Client(new("http://localhost"), static () => new InProcessHandler(Fail));
        Assert.Null(client.Ask(static sdk => sdk.PostForm("/vantrel/public/")));
    }
}

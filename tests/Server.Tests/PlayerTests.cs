using System.Net;
using System.Text;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Events;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Teams;
using Microsoft.Data.Sqlite;
namespace Cubegrove.Server.Tests;

public sealed class PlayerTests : ServerTestBase
{
    [Fact]
    public void Saved_fields_are_merged_with_earlier_ones()
    {
        var anna = host.AddClient().LogIn("Anna");
        anna.Save("\"Coin\":120");
        anna.Save("\"Life\":3");

        var account = anna.Ask(sdk => sdk.UserUidLogin("device of Anna", "deviceId"))!.Value!;

        Assert.Equal((anna.Id, """{"userData":{"Name":"Anna","Coin":120,"Life":3}}"""), (account.userId, account.data));
    }

    [Theory]
    [InlineData("""{"userData":{"CurLevel":1e300}}""")]
    [InlineData("""{"userData":{"CurLevel":"the last one"}}""")]
    [InlineData("""{"userData":{"Name":["Anna"]}}""")]
    [InlineData("""{"userData":{"Name":"Anna","Name":"Ben"}}""")]
    [InlineData("""{"userData":{"BattleCnt":"all"}}""")]
    [InlineData("[[[[[[[[")]
    public void Invalid_player_data_is_refused(string text)
    {
        var anna = host.AddClient().LogIn("Anna");

        Assert.Null(anna.Ask(sdk => sdk.UserSaveData(anna.Id, text)));
        Assert.Null(anna.Ask(sdk => sdk.UserSaveData(anna.Id, $$$"""{"userData":{"Name":"{{{new string('a', 5000)}}}"}}""")));
    }

    /// <summary>Uses a real web server.</summary>
    [Fact]
    public async Task A_player_of_another_server_starts_on_this_one_with_all_progress()
    {
        await using var webServer = await WebServer.Start(host.Server, IPAddress.Loopback, port: 0);
        using var client = new Client(new(webServer.Urls.First()));
        using var entry = client.Game.Running.Enter();
        var race = CupRaceManager.Instance;
        race.BeginNow(hours: 1);
        race.AddTokens(3);
        client.Game.Running.Store.Set("Vantrel_UserId", "known elsewhere");
        client.Game.Running.Store.Set("Vantrel_GroupId_0", "a race elsewhere");
        VantrelHelper.Instance.SetTeam("a team elsewhere", "3", "Moonlight");

        client.VisitMap(() => client.Game.Running.Store.Get("Vantrel_UserId", "").Length == 32 && VantrelHelper.Instance.IsTimeValid);
        Assert.Equal(("", false), (VantrelHelper.Instance.TeamId, TeamDataManager.Instance.HasJoined));
        client.VisitMap(() => race.OwnPlace != null);
        Assert.Equal((0, 3, 50), (race.OwnPlace, race.Ranking[0].Score, race.Ranking.Count));
        PlayerDataManager.Instance.inventory.gold.Value = 777;
        client.VisitMap(() =>
            client.Ask(sdk => sdk.UserUidLogin(NativeSdkBridge.GetUserUniqueId(), "deviceId"))!.Value!.data.Contains("\"Coin\":777"));
    }

    /// <summary>The server would keep the earlier one, since the game doesn't send again what it has sent.</summary>
    [Fact]
    public void Others_see_the_last_chosen_portrait_even_if_the_request_before_was_slow()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        client.VisitMap(() => VantrelHelper.Instance.HasLogin);
        client.WaitForAnswers();
        client.Sending += static (_, content) =>
        {
            if (Encoding.UTF8.GetString(Wire.Scramble(content)).Contains("\"PortraitId\":5")) Thread.Sleep(300);
        };

        UserPortraitManager.Instance.SetPortraitId(5);
        UserPortraitManager.Instance.SetPortraitId(7);
        client.WaitForAnswers();

        var account = client.Ask(sdk => sdk.UserUidLogin(NativeSdkBridge.GetUserUniqueId(), "deviceId"))!.Value!;
        Assert.Contains("\"PortraitId\":7", account.data);
    }

    [Fact]
    public void The_game_continues_without_answers_and_logs_in_when_they_return()
    {
        var client = host.AddClient();
        using var entry = client.Game.Running.Enter();
        client.Game.Running.IsInsideEditor = client.LosesAnswers = true;

        client.VisitMap(() => client.Game.Lines.Contains("时间验证回调：False"));        // log line of the failed time check
        Assert.False(VantrelHelper.Instance.HasLogin);

        client.LosesAnswers = false;
        client.VisitMap(() => VantrelHelper.Instance.HasLogin && VantrelHelper.Instance.IsTimeValid);
    }

    [Theory]
    [InlineData("other bytes")]
    [InlineData("a damaged page")]
    [InlineData("another version")]
    public void A_damaged_database_is_renamed_and_replaced(string content)
    {
        var file = Path.GetTempFileName();
        switch (content)
        {
            case "other bytes":
                File.WriteAllText(file, new string('x', 9000));
                break;
            case "a damaged page":
                using (new GameServer(file)) { }
                using (var page = File.OpenWrite(file))
                {
                    page.Position = page.Length / 2;
                    page.Write(new byte[4096]);
                }
                break;
            default:
                RunSql(file, "CREATE TABLE player (id)");
                break;
        }
        var before = File.ReadAllBytes(file);

        using (new GameServer(file)) { }

        Assert.Equal(before, File.ReadAllBytes(file + ".damaged"));
        foreach (var path in (string[])[file, file + ".damaged"]) File.Delete(path);
    }

    static void RunSql(string file, string command)
    {
        using var data = new SqliteConnection($"Data Source={file};Pooling=False");
        data.Open();
        using var change = data.CreateCommand();
        change.CommandText = command;
        change.ExecuteNonQuery();
    }

    [Fact]
    public void A_damaged_player_record_does_not_affect_the_ranking()
    {
        var file = Path.GetTempFileName();
        using (new GameServer(file)) { }
        RunSql(file, "UPDATE player SET data = substr(data, 2) WHERE id = (SELECT min(id) FROM player)");
        using (var server = new GameServer(file))
        using (var anna = new Client(new("http://localhost"), () => new InProcessHandler(() => server)).LogIn("Anna"))
            Assert.Equal(100, anna.Ask(sdk => sdk.QueryTopInfo(anna.Id, 1))!.Value!.players[1].Count);
        File.Delete(file);
    }
}

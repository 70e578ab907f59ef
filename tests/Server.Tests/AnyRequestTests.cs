namespace Cubegrove.Server.Tests;

/// <summary>Invalid requests. Anybody who can reach the server can send them.</summary>
public sealed class AnyRequestTests : ServerTestBase
{
    static readonly object?[] OddValues =
    [
        null, 0, -1, int.MaxValue, 0L, long.MinValue, long.MaxValue,
        "", "{}", "[]", "null", "{\"userData\":[]}", "{\"userData\":{\"BattleCnt\":-5,\"CurLevel\":\"x\"}}", "{\"a\":{\"b\":{}}}",
        "'; DROP TABLE player; --", new string('a', 3000), "\0", "1e999",
        new object?[] { 1, "x", null }, new object?[] { new object?[] { 1, "md5" } }, true,
    ];

    /// <summary>Valid requests with up to three values replaced by odd ones.</summary>
    [Fact]
    public void The_server_survives_random_invalid_requests()
    {
        var (anna, ben) = (host.AddClient().LogIn("Anna"), host.AddClient().LogIn("Ben"));
        List<(string Path, object?[] Values)> validRequests = [];
        anna.Sending += (path, body) => validRequests.Add((path, Read(body)));
        var start = host.Now.ToUnixTimeMilliseconds();
        var team = anna.Ask(sdk => sdk.TeamCreate(anna.Id, new("3", "Two", "", status: 1, minJoinLevel: 0)))!.Value!.id;
        var race = anna.Ask(sdk => sdk.GroupJoin(anna.Id, start, start + 1000, "{}", 1, 0))!.Value!.groupId;
        foreach (var question in (Func<VantrelSdk, Task>[])
        [
            sdk => sdk.UserUidLogin("x", "deviceId"),
            sdk => sdk.UserUidBind(anna.Id, "facebook", "f"),
            sdk => sdk.UserSaveData(anna.Id, """{"userData":{"Coin":1}}"""),
            sdk => sdk.GroupQuery(race, 1),
            sdk => sdk.GroupSaveData(anna.Id, race, "{}", 1),
            sdk => sdk.QueryTopInfo(anna.Id, 1, 4),
            sdk => sdk.TeamQueryInfo(team),
            sdk => sdk.TeamChat(anna.Id, "Hi"),
            sdk => sdk.TeamGivingLife(anna.Id, "1"),
            sdk => sdk.EmailMultiComplete(anna.Id, ["1"]),
            sdk => sdk.QueryHistoryTeamBattleInfo("0", anna.Id),
            sdk => sdk.QueryTeamTreasureInfo(anna.Id),
            sdk => sdk.QueryConfigInfo(anna.Id, new() { [1] = "" }),
            sdk => sdk.Launch(anna.Id, [LaunchKey.Rankings], [1], []),
            sdk => sdk.AddDataEvent(anna.Id, "x", isFlush: true),
            sdk => sdk.UserOverrideData(anna.Id, "{}"),
        ]) anna.Ask(async sdk => { await question(sdk); return true; });

        var dice = new Random(7);
        for (var round = 0; round < 3000; round++)
        {
            var (path, values) = validRequests[round % validRequests.Count];
            values = [.. values];
            for (var i = 0; i <= dice.Next(2); i++) values[dice.Next(values.Length)] = OddValues[dice.Next(OddValues.Length)];
            _ = host.Server.Answer(path, "", Wire.Scramble(Wire.Write(values)));
        }

        Assert.Contains("\"Name\":\"Ben\"", ben.Ask(sdk => sdk.QueryUserData(ben.Id))!.Value!.data);
    }

    static object?[] Read(byte[] body)
    {
        var (reader, values) = (new WireReader(Wire.Scramble(body)), new List<object?>());
        while (!reader.IsAtEnd) values.Add(reader.Any());
        return [.. values];
    }
}

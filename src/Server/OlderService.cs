using System.Collections.Specialized;
using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using System.Web;
namespace Cubegrove.Server;

/// <summary>
/// An older service, which receives forms and answers with JSON. It stores copies of players with a social account, and ranks the
/// players of an activity in groups. Players are identified by their social account or device; others see only a hash of that id.
/// </summary>
sealed class OlderService(Database data)
{
    public const string Path = "/vantrel/public/";

    /// <summary>Longer names are cut in rankings, because games refuse answers that are too long.</summary>
    const int LongestName = 100;
    const string Success = """{"status":true}""";

    /// <summary>
    /// Part of each hash. The code of an account is so short that it could be found with its hash alone, and used to log in.
    /// </summary>
    readonly string secret = data.One<string>($"SELECT value FROM secret")!;

    public Reply? Answer(string query, byte[] form)
    {
        var fields = HttpUtility.ParseQueryString(Encoding.UTF8.GetString(form));
        var answer = HttpUtility.ParseQueryString(query)["s"] switch
        {
            "Server_User.firstUpdateUserInfo" or "Server_User.updateUserInfo" => Save(fields),
            "Server_User.getRankList" => WriteRanking(RankByProgress(ParseCount(fields["count"])), fields["fbid"] ?? ""),
            "Server_ActiveRankID.uploadUserInfo" => SaveScore(fields),
            "Server_ActiveRankID.pullActiveRank" => AnswerContest(fields),
            _ => null,
        };
        return answer == null ? null : new(Encoding.UTF8.GetBytes(answer), "application/json");
    }

    string AnswerContest(NameValueCollection fields)
    {
        MoveScores(fields);
        return WriteRanking(RankActivity(fields["activeType"], fields["rankId"] ?? ""), IdOf(fields));
    }

    /// <summary>
    /// Returns the players of a group by their scores, with simulated ones among them. The group's name begins with its start
    /// date. Simulated players have three points for each level won since then.
    /// </summary>
    List<(string Id, string Name, int Score)> RankActivity(string? kind, string group)
    {
        var date = group[..Math.Min(group.Length, 8)];
        var culture = CultureInfo.InvariantCulture;
        var isDate = DateTimeOffset.TryParseExact(date, "yyyyMMdd", culture, DateTimeStyles.AssumeUniversal, out var day);
        var began = isDate ? day.ToUnixTimeMilliseconds() : data.Now;
        return data.All(
            $"""
            SELECT player, substr(ifnull(name, ''), 1, {LongestName}), progress FROM activity WHERE kind = {kind} AND rank = {group}
            UNION ALL SELECT * FROM (
                SELECT md5, '', 3 * won(pace, country, {began}, now()) AS progress FROM citizen
                WHERE pace > 0 ORDER BY substr(md5, {1 + began / 86_400_000 % 24}) LIMIT 49)
            ORDER BY progress DESC LIMIT 100
            """, ReadRow);
    }

    /// <summary>Returns the players with the highest progress.</summary>
    List<(string Id, string Name, int Score)> RankByProgress(long count) => data.All(
        $"""
        SELECT fbid, substr(ifnull(data ->> 'FbName', ''), 1, {LongestName}),
            CAST(ifnull(data ->> 'UserProgress', 0) AS INTEGER) AS progress
        FROM record ORDER BY progress DESC LIMIT {count}
        """, ReadRow);

    /// <summary>Limits the score, because games can't read a ranking with a larger number.</summary>
    static (string Id, string Name, int Score) ReadRow(Microsoft.Data.Sqlite.SqliteDataReader row) =>
        (row.GetString(0), row.GetString(1), (int)Math.Clamp(row.GetInt64(2), 0, int.MaxValue));

    static long ParseCount(string? text) => long.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out var count) ? count : 0;

    /// <summary>Returns the id of the player's social account or, without one, of the device.</summary>
    static string IdOf(NameValueCollection fields) => fields["fbid"] is { Length: > 0 } social ? social : fields["devicesid"] ?? "";

    /// <summary>
    /// Moves the earlier scores of the device to the player's present id, which changes with a log-in or log-out. The player would otherwise
    /// be ranked twice.
    /// </summary>
    void MoveScores(NameValueCollection fields)
    {
        var (device, id) = (fields["devicesid"] ?? "", IdOf(fields));
        var before = data.One<string>($"SELECT player FROM contestant WHERE device = {device}") ?? device;
        if (before == id || device == "") return;
        data.Do($"UPDATE OR IGNORE activity SET player = {id} WHERE player = {before}");
        data.Do($"DELETE FROM activity WHERE player = {before}");
        data.Do($"INSERT OR REPLACE INTO contestant VALUES ({device}, {id})");
    }

    /// <summary>Merges the sent fields into the player's record.</summary>
    string Save(NameValueCollection fields)
    {
        if (fields["fbid"] is not { Length: > 0 } id) throw new InvalidDataException("Nobody is known without an id.");
        var record = Profile.Read(data.One<string>($"SELECT data FROM record WHERE fbid = {id}") ?? Profile.Empty);
        foreach (var (name, value) in Profile.Read(fields["data"] ?? Profile.Empty)) record[name] = value?.DeepClone();
        if (Profile.Write(record) is not { Length: <= Profile.LongestOldRecord } merged)
            throw new InvalidDataException("That is too much for one player.");
        data.Do($"INSERT OR REPLACE INTO record VALUES ({id}, {merged})");
        return Success;
    }

    /// <summary>Saves the player's score in an activity, which replaces the previous one.</summary>
    string SaveScore(NameValueCollection fields)
    {
        if (IdOf(fields) is not { Length: > 0 } id) throw new InvalidDataException("Nobody is known without an id.");
        if (fields["activeType"] is not { } kind || fields["rankId"] is not { } group)
            throw new InvalidDataException("The group is missing.");
        MoveScores(fields);
        data.Do($"INSERT OR REPLACE INTO activity VALUES ({kind}, {group}, {id}, {fields["FbName"]}, {ParseCount(fields["progress"])})");
        return Success;
    }

    /// <summary>Returns a ranking as JSON. Only the player's own row has the real id. The place is zero-based, -1 if unranked.</summary>
    string WriteRanking(List<(string Id, string Name, int Score)> rows, string own)
    {
        if (rows.Count == 0) return """{"code":0,"data":[]}""";
        return Profile.Write(new()
        {
            ["code"] = 0,
            ["data"] = new JsonObject
            {
                ["list"] = new JsonArray([.. rows.Select(row => new JsonObject
                {
                    ["fbid"] = row.Id == own ? own : Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(secret + row.Id))),
                    ["fbname"] = row.Name,
                    ["score"] = row.Score,
                    ["starcount"] = row.Score,
                })]),
                ["rank"] = rows.FindIndex(row => row.Id == own),
            },
        });
    }
}

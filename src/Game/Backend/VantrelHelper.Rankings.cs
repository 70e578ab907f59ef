using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>The rankings on the servers. The local ones contain only players and teams of the player's country.</summary>
public enum RankType { Global, Local, Team, TeamLocal }

/// <summary>Rankings of the best players and teams, of the world and of the player's country.</summary>
partial class VantrelHelper
{
    const int PromiseRankMaxBase = 100;

    /// <summary>Number of each <see cref="RankType"/> on the servers.</summary>
    static readonly int[] categories = [1, 2, 4, 5];

    // stored as received; the player's own row is identified when the ranking is read
    readonly Dictionary<RankType, Cache<List<TopInfo>>> playerTops = new()
    {
        [RankType.Global] = new("RankCache_Global"),
        [RankType.Local] = new("RankCache_Local"),
    };
    readonly Dictionary<RankType, Cache<List<TeamTopInfo>>> teamTops = new()
    {
        [RankType.Team] = new("RankCache_Team"),
        [RankType.TeamLocal] = new("RankCache_TeamLocal"),
    };

    /// <summary>Raised after each query, even if it has failed.</summary>
    public event Action? RankReceived;

    /// <summary>Requests the given rankings, or all of them if none is given.</summary>
    public void QueryRank(params RankType[] types)
    {
        Log.InEditor("查询排行榜数据");
        int[] asked = types.Length == 0 ? categories : [.. types.Select(static type => categories[(int)type])];
        Ask(servers => servers.QueryTopInfo(userId, asked), OnRankAnswered, _ => RankReceived?.Invoke());
    }

    public void OnRankAnswered(TopLists? lists)
    {
        foreach (var (category, rows) in lists?.players ?? [])
            if (playerTops.TryGetValue(TypeOf(category), out var cache)) cache.Value = rows;
        foreach (var (category, rows) in lists?.teams ?? [])
            if (teamTops.TryGetValue(TypeOf(category), out var cache)) cache.Value = rows;
    }

    static RankType TypeOf(int category) => (RankType)Array.IndexOf(categories, category);

    /// <summary>Returns the length of a ranking, rounded up to a multiple of a hundred.</summary>
    public int GetRankMax(RankType type)
    {
        var hundreds = (playerTops[type].Value.Count + PromiseRankMaxBase - 1) / PromiseRankMaxBase;
        return hundreds * PromiseRankMaxBase;
    }

    /// <summary>
    /// Returns the rows of a ranking in the order in which the server sent them. A player who isn't ranked is added at the end.
    /// </summary>
    public IReadOnlyList<RankField> GetRank(RankType type)
    {
        List<RankField> rows = [.. playerTops[type].Value.Select(Read)];
        if (!rows.Exists(static row => row.IsMe)) rows.Add(new(UserIdMD5, TeamId, TeamName, new(), IsMe: true));
        return rows;
    }

    RankField Read(TopInfo row)
    {
        var isMe = row.encryptUserId == UserIdMD5;
        var (id, name) = isMe ? (TeamId, TeamName) : (row.teamId, row.teamName);
        return new(row.encryptUserId, id, name, ReadPlayer(row.topData), isMe);
    }

    public IReadOnlyList<TeamTopInfo> GetTeamRank(RankType type) => teamTops[type].Value;

    /// <summary>Returns true if a ranking contains nobody but the player.</summary>
    public bool IsRankEmpty(RankType type) => type is RankType.Team or RankType.TeamLocal
        ? GetTeamRank(type).Count == 0
        : GetRank(type).All(static row => row.IsMe);
}

/// <summary>Row of a player in a ranking.</summary>
/// <param name="EncryptUserId">MD5 hash of the player's id.</param>
public sealed record RankField(string EncryptUserId, string TeamId, string TeamName, VantrelData Data, bool IsMe);

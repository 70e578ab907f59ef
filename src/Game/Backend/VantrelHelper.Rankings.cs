using Cubegrove.BackendSdk;
namespace Cubegrove.Game.Backend;

/// <summary>The lists that the servers rank.</summary>
public enum RankType { Global, Local, Team, TeamLocal }

/// <summary>The best players and teams, of the world and of the player's country.</summary>
partial class VantrelHelper
{
    /// <summary>Player lists end at a full hundred.</summary>
    const int PromiseRankMaxBase = 100;

    static readonly int[] categories = [1, 2, 4, 5];

    // as they came: what is the player's own is found out whenever somebody looks
    readonly Dictionary<RankType, Cache<List<TopInfo>>> playerTops = new() { [RankType.Global] = new("RankCache_Global"), [RankType.Local] = new("RankCache_Local") };
    readonly Dictionary<RankType, Cache<List<TeamTopInfo>>> teamTops = new() { [RankType.Team] = new("RankCache_Team"), [RankType.TeamLocal] = new("RankCache_TeamLocal") };

    /// <summary>A query has ended, whether or not it brought anything.</summary>
    public event Action? RankReceived;

    /// <summary>All lists, or only some of them.</summary>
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

    /// <summary>So many rows are promised; the player may stand behind them.</summary>
    public int GetRankMax(RankType type) => (playerTops[type].Value.Count + PromiseRankMaxBase - 1) / PromiseRankMaxBase * PromiseRankMaxBase;

    /// <summary>In the order of the servers. The player is always among them, and the last one who isn't known there.</summary>
    public IReadOnlyList<RankField> GetRank(RankType type)
    {
        List<RankField> rows = [.. from row in playerTops[type].Value let isMe = row.encryptUserId == UserIdMD5
            select new RankField(row.encryptUserId, isMe ? TeamId : row.teamId, isMe ? TeamName : row.teamName, ReadPlayer(row.topData), isMe)];
        if (!rows.Exists(static row => row.IsMe)) rows.Add(new(UserIdMD5, TeamId, TeamName, new(), IsMe: true));
        return rows;
    }

    public IReadOnlyList<TeamTopInfo> GetTeamRank(RankType type) => teamTops[type].Value;

    /// <summary>Yes, if nobody but the player is in it.</summary>
    public bool IsRankEmpty(RankType type) => type is RankType.Team or RankType.TeamLocal ? GetTeamRank(type).Count == 0 : GetRank(type).All(static row => row.IsMe);
}

/// <summary>A player of a ranking.</summary>
/// <param name="EncryptUserId">An MD5, like everywhere.</param>
public sealed record RankField(string EncryptUserId, string TeamId, string TeamName, VantrelData Data, bool IsMe);

using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// Builds the rankings of players and teams. Players are ordered by level. Among players who have won all levels, the crowns from
/// the clearance event decide. The player's own progress is taken from the device, because the server may not know the latest
/// level yet.
/// </summary>
public sealed class RankingDataManager : IHomeEntrySource
{
    readonly Saved<int> maxLevelValue = new("_KeyMaxLevelValue_RankingDataManager");

    public static RankingDataManager Instance => RunningGame.Get<RankingDataManager>();

    /// <summary>The listed players, the best first. Empty until the player has logged in.</summary>
    public IReadOnlyList<RankingEntry> Entries { get; private set; } = [];
    public RankingEntry? SelfEntry { get; private set; }
    /// <summary>Number of ranked places. If the player is not ranked, an additional row at the end shows the player.</summary>
    public int RankMax { get; private set; }

    /// <summary>The ranking that the player has selected, kept until the game ends.</summary>
    public RankType View { get; set; }
    /// <summary>The ranking of players with the same scope, global or local, as the selected one.</summary>
    public RankType PlayerView => View is RankType.Local or RankType.TeamLocal ? RankType.Local : RankType.Global;

    /// <summary>
    /// The highest level that any player has reached. If this version of the game doesn't have that level, it is outdated.
    /// </summary>
    public int GetMaxLevelValue() => maxLevelValue;

    static VantrelHelper Servers => VantrelHelper.Instance;

    public void BuildLevelRanking(RankType type)
    {
        (Entries, SelfEntry, RankMax) = ([], null, Servers.GetRankMax(type));
        if (!Servers.HasLogin) return;

        List<RankField> players = [.. Servers.GetRank(type).Select(static row => row.IsMe ? row with { Data = BuildOwnData() } : row)];
        maxLevelValue.Value = Math.Max(maxLevelValue, players.Max(static player => player.Data.CurLevel));
        Entries = [.. players
            .OrderByDescending(static player => player.Data.CurLevel)
            .ThenByDescending(CrownsOf)
            .Select((player, place) => new RankingEntry(place, player, CrownsOf(player), IsBeyondTop(player, place)))];
        SelfEntry = Entries.First(static entry => entry.Player.IsMe);

        bool IsBeyondTop(RankField player, int place) => player.IsMe && place >= RankMax && place == players.Count - 1;
    }

    /// <summary>Returns the teams by score, the best first. Teams with equal scores stay in the order of the servers.</summary>
    public IReadOnlyList<TeamTopInfo> GetTeamRanking(RankType type) =>
        Servers.HasLogin ? [.. Servers.GetTeamRank(type).OrderByDescending(static team => team.score)] : [];

    /// <summary>Crowns count only when a player has won all levels, and only for the players at the highest level.</summary>
    int CrownsOf(RankField player)
    {
        var isLeader = maxLevelValue >= ProgressManager.LevelCount && player.Data.CurLevel == maxLevelValue;
        return isLeader ? Math.Max(0, player.Data.RoundCompCnt) : 0;
    }

    // ---- on the home screen

    bool IHomeEntrySource.IsOffer => true;
    HomeSign? IHomeEntrySource.Sign => new("ui/event-ranking", SecondsLeft: null);
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<RankingWindow>();

    /// <summary>Returns the player's own data in the form in which the servers send that of others.</summary>
    static VantrelData BuildOwnData()
    {
        var fields = RemoteDataFieldBuilder.BuildFullProfileFields();
        return JsonUtil.TryDeserialize<VantrelData>(JsonUtil.Serialize(fields))!;
    }
}

/// <summary>A row of the ranking.</summary>
/// <param name="Place">Zero-based.</param>
/// <param name="Rounds">Number of crowns; hidden if it is 0.</param>
/// <param name="BeyondTop">True for the player's own row if it lies behind the ranked places.</param>
public sealed record RankingEntry(int Place, RankField Player, int Rounds, bool BeyondTop)
{
    public string PlaceText => BeyondTop ? $"{Place}+" : $"{Place + 1}";
}

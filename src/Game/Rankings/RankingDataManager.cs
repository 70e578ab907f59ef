using Cubegrove.BackendSdk;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

/// <summary>
/// How far players got, the best one first, with the player as the game knows it now. Among those who have won all levels, crowns of later rounds decide.
/// </summary>
public sealed class RankingDataManager : IStandsOnHome
{
    readonly Saved<int> maxLevelValue = new("_KeyMaxLevelValue_RankingDataManager");

    public static RankingDataManager Instance => RunningGame.Get<RankingDataManager>();

    /// <summary>The players that are listed. Nobody is, as long as no server knows the player.</summary>
    public IReadOnlyList<RankingEntry> Entries { get; private set; } = [];
    public RankingEntry? SelfEntry { get; private set; }
    /// <summary>The top has so many places. A player beyond it is listed apart, below.</summary>
    public int RankMax { get; private set; }

    /// <summary>Which ranking the player looks at. Whoever comes back finds the same one.</summary>
    public RankType View { get; set; }
    /// <summary>The ranking of players in the same part of the world.</summary>
    public RankType PlayerView => View is RankType.Local or RankType.TeamLocal ? RankType.Local : RankType.Global;

    /// <summary>The highest level that anybody was seen at. If there is no such level here, this game is an old one.</summary>
    public int GetMaxLevelValue() => maxLevelValue;

    static VantrelHelper Servers => VantrelHelper.Instance;

    public void BuildLevelRanking(RankType type)
    {
        (Entries, SelfEntry, RankMax) = ([], null, Servers.GetRankMax(type));
        if (!Servers.HasLogin) return;

        List<RankField> players = [.. Servers.GetRank(type).Select(static row => row.IsMe ? row with { Data = Describe() } : row)];
        maxLevelValue.Value = Math.Max(maxLevelValue, players.Max(static player => player.Data.CurLevel));
        Entries = [.. players.OrderByDescending(static player => player.Data.CurLevel).ThenByDescending(CrownsOf)
            .Select((player, place) => new RankingEntry(place, player, CrownsOf(player), BeyondTop: player.IsMe && place >= RankMax && place == players.Count - 1))];
        SelfEntry = Entries.First(static entry => entry.Player.IsMe);
    }

    /// <summary>Who has as many points as another stays behind it, in the order of the servers.</summary>
    public IReadOnlyList<TeamTopInfo> GetTeamRanking(RankType type) => Servers.HasLogin ? [.. Servers.GetTeamRank(type).OrderByDescending(static team => team.score)] : [];

    /// <summary>They count for the leaders only, and when somebody has won all levels.</summary>
    int CrownsOf(RankField player) => maxLevelValue >= ProgressManager.LevelCount && player.Data.CurLevel == maxLevelValue ? Math.Max(0, player.Data.RoundCompCnt) : 0;

    // ---- on the home screen

    bool IStandsOnHome.IsOffer => true;
    HomeSign? IStandsOnHome.Sign => new("ui/event-ranking", SecondsLeft: null);
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<RankingWindow>();

    static VantrelData Describe() => JsonUtil.TryDeserialize<VantrelData>(JsonUtil.Serialize(RemoteDataFieldBuilder.BuildFullProfileFields()))!;
}

/// <summary>A row of the ranking.</summary>
/// <param name="Place">Counts from 0.</param>
/// <param name="Rounds">Crowns; none are shown for 0.</param>
/// <param name="BeyondTop">Somewhere behind the last place that is ranked.</param>
public sealed record RankingEntry(int Place, RankField Player, int Rounds, bool BeyondTop)
{
    public string PlaceText => BeyondTop ? $"{Place}+" : $"{Place + 1}";
}

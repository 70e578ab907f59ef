using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>
/// Event in which all teams compete, from Friday to Monday. All members of the five best teams win coins, and the three best
/// members of each team win boosters.
/// </summary>
public sealed class TeamBattleManager() : TeamEventManager("TeamBattleManager", "_KeyRanking_InMyTeam_TeamBattleManager")
{
    /// <summary>Number of members that a team needs to take part.</summary>
    const int FewestMembers = 10;

    static readonly PlacePrize[]
        TeamPrizes = [.. new[] { 600, 300, 200, 150, 100 }.Select(static coins => PlacePrize.Of(Goods.Of(coins: coins)))],
        InTeamPrizes = [PlacePrize.Of(Goods.Of(colourBalls: 2)), PlacePrize.Of(Goods.Of(bombs: 2)), PlacePrize.Of(Goods.Of(rockets: 2))];

    readonly Saved<bool> isTeamRanked = new("_KeyMyTeamStatus_TeamBattleManager"), hasWonLevel = new("_KeyFirstWin_TeamBattleManager");
    readonly Saved<int> teamPlace = new("_KeyRanking_Team_TeamBattleManager");

    public static TeamBattleManager Instance => RunningGame.Get<TeamBattleManager>();

    public override LevelToken Token => LevelToken.teamBattle;
    public override string TokenPicture => "ui/shield-large";
    public override string Field => "BattleCnt";
    protected override (DayOfWeek, DayOfWeek) Days => (DayOfWeek.Friday, DayOfWeek.Monday);
    protected override (string, string) Windows => (nameof(TeamBattleJoinWindow), nameof(TeamBattleWindow));

    protected override void Reset()
    {
        base.Reset();
        (isTeamRanked.Value, hasWonLevel.Value, TeamRanking) = (false, false, []);
    }

    protected override string EventId { get => Servers.TeamBattleId; set => Servers.TeamBattleId = value; }

    public override void OnTeamChanged()
    {
        hasWonLevel.Value = false;
        base.OnTeamChanged();
    }

    public override void Query() => Servers.RefreshTeamBattle();

    // ---- points

    static bool IsTeamTooSmall => Servers.GetUserTeamData()?.isBattleLessMinMember == true;
    protected override bool AcceptsPoints => !IsTeamTooSmall;

    public override void AddTokens(int count)
    {
        hasWonLevel.Value = true;
        base.AddTokens(count);
    }

    // ---- the teams

    /// <summary>All teams, the best one first.</summary>
    public IReadOnlyList<BattleTeam> TeamRanking { get; private set; } = [];

    protected override IReadOnlyList<TeamEventMember> Members => Servers.GetBattleInfo()?.TeamMemberList ?? [];
    protected override int ScoreOf(VantrelData player) => player.BattleCnt;

    /// <summary>Reads the standings of the members and of the teams. A team has at least one point.</summary>
    public override void LoadRankList()
    {
        base.LoadRankList();
        var teams = Servers.GetBattleInfo()?.GlobalTeamList ?? [];
        TeamRanking = [.. teams.Select(Rank)];
        var own = TeamRanking.FirstOrDefault(static team => team.IsMine);
        isTeamRanked.Value = own != null;
        if (own != null) teamPlace.Value = own.Place;

        static BattleTeam Rank(TeamBattleTeamData team, int place) =>
            new(place, team.teamId, team.name, team.logo, Math.Max(1, team.contribution), IsMine: team.teamId == Servers.TeamId);
    }

    // ---- prizes

    public static PlacePrize? GetTeamPrize(int place) => TeamPrizes.ElementAtOrDefault(place);
    public override PlacePrize? GetPlacePrize(int place) => InTeamPrizes.ElementAtOrDefault(place);

    /// <summary>Prizes of the player: one for the place in the team, and one for the place of the team.</summary>
    IEnumerable<RewardBundle> Prizes
    {
        get
        {
            PlacePrize?[] prizes = [OwnPlacePrize, isTeamRanked ? GetTeamPrize(teamPlace) : null];
            return prizes.OfType<PlacePrize>().Select(static prize => prize.Goods);
        }
    }

    public override bool CanClaimPrize => IsUnlocked && IsValid && IsEnded && !HasReceivePrize && Prizes.Any();

    public override RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        HasReceivePrize = true;
        var all = new RewardBundle();
        foreach (var prize in Prizes)
        {
            Give(prize, ItemChangeReason.TeamBattle);
            all += prize;
        }
        return all;
    }

    // ---- on the home screen

    /// <summary>
    /// Opens the window of the event, or explains why the team can't take part. Players without points see the rules first. After the end
    /// the window opens in any case, since even they can have a prize there.
    /// </summary>
    public override void OnTapped()
    {
        if (IsEnded) PanelHelper.ShowPanel<TeamBattleWindow>();
        else if (!HasTeam) PanelHelper.ShowPanel<TeamBattleJoinWindow>();
        else if (Servers.GetUserTeamData() == null) SimpleInfoTipWindow.Tell("NoInternetPop");
        else if (IsTeamTooSmall) SimpleInfoTipWindow.Tell("TeamBattleMemberLackDesc", FewestMembers);
        else if (hasWonLevel) PanelHelper.ShowPanel<TeamBattleWindow>();
        else PanelHelper.ShowPanel<TeamBattleJoinWindow>(static window => window.Setup(PlayLevel.Open));
    }
}

/// <summary>Team in the standings of the battle.</summary>
/// <param name="Place">Zero-based.</param>
public sealed record BattleTeam(int Place, string Id, string Name, string Logo, int Score, bool IsMine);

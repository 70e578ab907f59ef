using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>Every weekend all teams play against each other. The members of the five best ones get coins, the three best members of each team get boosters.</summary>
public sealed class TeamBattleManager() : TeamEventManager("TeamBattleManager", "_KeyRanking_InMyTeam_TeamBattleManager")
{
    /// <summary>A smaller team doesn't play.</summary>
    const int FewestMembers = 10;

    static readonly PlacePrize[]
        TeamPrizes = [.. new[] { 600, 300, 200, 150, 100 }.Select(static coins => PlacePrize.Of(Goods.Of(coins: coins)))],
        InTeamPrizes = [PlacePrize.Of(Goods.Of(colourBalls: 2)), PlacePrize.Of(Goods.Of(bombs: 2)), PlacePrize.Of(Goods.Of(rockets: 2))];

    readonly Saved<bool> isTeamRanked = new("_KeyMyTeamStatus_TeamBattleManager"), firstWin = new("_KeyFirstWin_TeamBattleManager");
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
        (isTeamRanked.Value, firstWin.Value, TeamRanking) = (false, false, []);
    }

    protected override string EventId { get => Servers.TeamBattleId; set => Servers.TeamBattleId = value; }
    public override void OnTeamChanged() => firstWin.Value = false;
    public override void Query() => Servers.RefreshTeamBattle();

    // ---- points

    static bool IsTeamTooSmall => Servers.GetUserTeamData()?.isBattleLessMinMember == true;
    protected override bool TakesPoints => !IsTeamTooSmall;

    public override void AddTokens(int count)
    {
        firstWin.Value = true;
        base.AddTokens(count);
    }

    // ---- the teams

    /// <summary>The best one first.</summary>
    public IReadOnlyList<BattleTeam> TeamRanking { get; private set; } = [];

    protected override IReadOnlyList<TeamEventMember> Members => Servers.GetBattleInfo()?.TeamMemberList ?? [];
    protected override int ScoreOf(VantrelData player) => player.BattleCnt;

    /// <summary>No team has nothing: whoever is there counts for one.</summary>
    public override void LoadRankList()
    {
        base.LoadRankList();
        var teams = Servers.GetBattleInfo()?.GlobalTeamList ?? [];
        TeamRanking = [.. teams.Select(static (team, place) =>
            new BattleTeam(place, team.teamId, team.name, team.logo, Math.Max(1, team.contribution), IsMine: team.teamId == Servers.TeamId))];
        var own = TeamRanking.FirstOrDefault(static team => team.IsMine);
        isTeamRanked.Value = own != null;
        if (own != null) teamPlace.Value = own.Place;
    }

    // ---- prizes

    public static PlacePrize? GetTeamPrize(int place) => TeamPrizes.ElementAtOrDefault(place);
    public override PlacePrize? GetPlacePrize(int place) => InTeamPrizes.ElementAtOrDefault(place);

    /// <summary>What the player has won: for the place in the team, and for that of the team.</summary>
    IEnumerable<RewardBundle> Prizes => new[] { OwnPlacePrize, isTeamRanked ? GetTeamPrize(teamPlace) : null }.OfType<PlacePrize>().Select(static prize => prize.Goods);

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

    /// <summary>Who has won nothing for the team yet reads the rules first.</summary>
    public override void OnTapped()
    {
        if (!HasTeam && IsEnded) PanelHelper.ShowPanel<TeamBattleWindow>();
        else if (!HasTeam) PanelHelper.ShowPanel<TeamBattleJoinWindow>();
        else if (Servers.GetUserTeamData() == null) SimpleInfoTipWindow.Tell("NoInternetPop");
        else if (IsTeamTooSmall) SimpleInfoTipWindow.Tell("TeamBattleMemberLackDesc", FewestMembers);
        else if (firstWin) PanelHelper.ShowPanel<TeamBattleWindow>();
        else PanelHelper.ShowPanel<TeamBattleJoinWindow>(static window => window.Setup(PlayLevel.Open));
    }
}

/// <summary>A team in the battle.</summary>
/// <param name="Place">Counts from 0.</param>
public sealed record BattleTeam(int Place, string Id, string Name, string Logo, int Score, bool IsMine);

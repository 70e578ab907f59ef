using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Teams;

/// <summary>
/// Event during the week in which the members of a team collect points together. The points open three chests for each member,
/// one after the other.
/// </summary>
public sealed class TeamTreasureManager() : TeamEventManager("TeamTreasureManager", "_KeyAinRanking_TeamTreasureManager")
{
    public const int Chests = 3;

    /// <summary>
    /// Points that the three chests require, and coins in the last one, for each level of difficulty. After all chests, the next
    /// event has the next level for the team.
    /// </summary>
    static readonly (int[] Needs, int Coins)[] Levels =
    [
        ([250, 500, 800], 30),
        ([500, 1000, 1500], 40),
        ([1000, 2000, 3000], 50),
        ([1500, 3000, 5000], 70),
        ([2000, 4000, 6000], 80),
        ([2500, 5000, 8000], 100),
    ];

    static readonly PlacePrize[] PlacePrizes =
    [
        PlacePrize.Of(Goods.Of(colourBalls: 2)),
        PlacePrize.Of(Goods.Of(bombs: 2)),
        PlacePrize.Of(Goods.Of(rockets: 2)),
    ];

    readonly Saved<int> teamLevel = new("_KeyTeamLevel_TeamTreasureManager", 1), progress = new("_KeyProgress_TeamTreasureManager");
    readonly Saved<bool> allComplete = new("_KeyAllComplete_TeamTreasureManager"), activityEnd = new("_KeyActivityEnd_TeamTreasureManager");
    /// <summary>Contains "1," for each chest that the player has opened, and "0," for each other one.</summary>
    readonly Saved<string> opened = new("_KeyStagePrizeStatus_TeamTreasureManager", "");

    public static TeamTreasureManager Instance => RunningGame.Get<TeamTreasureManager>();

    public override LevelToken Token => LevelToken.teamTreasure;
    public override string TokenPicture => "ui/steering-wheel";
    public override string Field => "TeamTreasureCnt";
    protected override (DayOfWeek, DayOfWeek) Days => (DayOfWeek.Monday, DayOfWeek.Friday);
    protected override (string, string) Windows => (nameof(TeamTreasureJoinWindow), nameof(TeamTreasureWindow));
    protected override bool HasNews => CanClaimPrize || IsEnded && !activityEnd;
    protected override bool IsEndDelayed => !activityEnd && base.IsEndDelayed;
    protected override bool StandsOnHome => !activityEnd;

    protected override void Reset()
    {
        base.Reset();
        (progress.Value, allComplete.Value, activityEnd.Value, opened.Value) = (0, false, false, "");
    }

    protected override string EventId { get => Servers.TeamTreasureId; set => Servers.TeamTreasureId = value; }

    public override void OnTeamChanged()
    {
        (progress.Value, allComplete.Value) = (0, false);
        base.OnTeamChanged();
    }

    public override void Query() => Servers.RefreshTeamTreasure();

    // ---- progress of the team

    protected override bool AcceptsPoints => !allComplete && AinStatus != TeamEventStatus.no_join;
    protected override IReadOnlyList<TeamEventMember> Members => Servers.GetTreasureInfo()?.TeamMemberList ?? [];
    protected override int ScoreOf(VantrelData player) => player.TeamTreasureCnt;

    public override void LoadRankList()
    {
        base.LoadRankList();
        if (Servers.GetTreasureInfo() is not { } info) return;
        (teamLevel.Value, progress.Value) = (info.Level, info.Score);
        if (progress >= FinalThreshold) allComplete.Value = true;
    }

    (int[] Needs, int Coins) Level => Levels[teamLevel >= 1 && teamLevel <= Levels.Length ? teamLevel - 1 : ^1];
    public IReadOnlyList<int> StageThresholds => Level.Needs;
    public int FinalThreshold => Level.Needs[^1];
    /// <summary>Returns the points of the team, limited to the number that the last chest requires.</summary>
    public int GetCappedProgress() => Math.Min(progress, FinalThreshold);
    /// <summary>True if the team has collected enough for all chests.</summary>
    public bool AllComplete => allComplete;

    // ---- the chests

    public RewardBundle GetStagePrize(int chest) => chest switch
    {
        0 => Minutes(15),
        1 => Minutes(30),
        _ => Goods.Of(coins: Level.Coins, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, crossRockets: 1, ferrisWheels: 1),
    };

    static RewardBundle Minutes(int count) =>
        Goods.Of(lifeMinutes: count, rocketMinutes: count, bombMinutes: count, colourBallMinutes: count);

    public bool HasOpened(int chest) => int.TryParse(opened.Value.Split(',').ElementAtOrDefault(chest), out var mark) && mark != 0;

    /// <summary>Returns true if the team has collected enough for the chest, and the player has contributed.</summary>
    public bool CanClaimStagePrize(int chest) =>
        IsUnlocked && IsValid && AinStatus == TeamEventStatus.normal && !HasOpened(chest) && GetCappedProgress() >= StageThresholds[chest];

    public RewardBundle ClaimStagePrize(int chest)
    {
        if (!CanClaimStagePrize(chest)) return new();
        opened.Value = string.Concat(Enumerable.Range(0, Chests).Select(each => each == chest || HasOpened(each) ? "1," : "0,"));
        return Give(GetStagePrize(chest));
    }

    // ---- the place in the team

    public override PlacePrize? GetPlacePrize(int place) => PlacePrizes.ElementAtOrDefault(place);

    bool CanClaimPlacePrize => IsUnlocked && IsValid && !HasReceivePrize && (IsEnded || allComplete) && OwnPlacePrize != null;

    RewardBundle ClaimPlacePrize()
    {
        if (!CanClaimPlacePrize) return new();
        HasReceivePrize = true;
        return Give(OwnPlacePrize!.Goods);
    }

    // ---- claiming all prizes

    public override bool CanClaimPrize => CanClaimPlacePrize || Enumerable.Range(0, Chests).Any(CanClaimStagePrize);

    public override RewardBundle ClaimPrize()
    {
        var all = new RewardBundle();
        for (var chest = 0; chest < Chests; chest++) all += ClaimStagePrize(chest);
        return all + ClaimPlacePrize();
    }

    /// <summary>Gives a prize. Ends the event early when the player can't win anything else.</summary>
    RewardBundle Give(RewardBundle prize)
    {
        Give(prize, ItemChangeReason.TeamTreasure);
        if (allComplete && !CanClaimPrize) activityEnd.Value = true;
        return prize;
    }

    public override void OnTapped()
    {
        if (HasTeam || IsEnded) PanelHelper.ShowPanel<TeamTreasureWindow>(); else PanelHelper.ShowPanel<TeamTreasureJoinWindow>();
    }
}

using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race of five rockets on every second weekend. Only levels won in a row count, and only the first player to land gets a prize. The first
/// stage leads to the Moon; players who win it can go on to Mars, and then to Saturn.
/// </summary>
public sealed class SpaceMissionManager() : FlightManager("SpaceMissionManager", category: 2, winners: 1, weeks: 1),
    ILevelLostListener, IStakeSource
{
    public static readonly IReadOnlyList<MissionStage> Stages =
    [
        new("moon", "SpaceMission1", "SpaceMissionMoon", Wins: 3, new("ui/chest-bronze",
            Goods.Of(lifeMinutes: 15, rocketMinutes: 15, hammers: 1, ferrisWheels: 1))),
        new("mars", "SpaceMission2", "SpaceMissionMars", Wins: 5, new("ui/chest-silver",
            Goods.Of(lifeMinutes: 30, rocketMinutes: 30, bombMinutes: 30, colourBallMinutes: 30, hammers: 1, crossRockets: 1))),
        new("saturn", "SpaceMission3", "SpaceMissionSaturn", Wins: 7, new("ui/chest-gold",
            Goods.Of(lifeMinutes: 30, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, crossRockets: 1, ferrisWheels: 1))),
    ];

    readonly Saved<int> stage = new("_KeyLevel_SpaceMissionManager");
    /// <summary>True if the player has won the current stage, so that the next race can lead to the next one.</summary>
    readonly Saved<bool> canGoOn = new("_KeyLevelAdd_SpaceMissionManager");

    public static SpaceMissionManager Instance => RunningGame.Get<SpaceMissionManager>();

    public override LevelToken Token => LevelToken.spaceMission;
    public override string TokenPicture => "ui/event-space";
    public override int Target => Current.Wins;
    public override PlacePrize? GetPlacePrize(int place) => place == 0 ? Current.Prize : null;
    protected override ItemChangeReason PrizeReason => ItemChangeReason.SpaceMission;
    protected override string ReportName => "spacemission";
    protected override string HintText => "SpaceMissionEntryHint";
    public override (string Invitation, string Flight) Windows => (nameof(SpaceMissionJoinWindow), nameof(SpaceMissionWindow));

    protected override int WinsOf(VantrelData player) => player.SpaceMissionCnt;
    protected override string WonAtOf(VantrelData player) => player.SpaceMissionTime;
    protected override JsonObject BuildScoreFields() =>
        BuildWins(nameof(VantrelData.SpaceMissionCnt), nameof(VantrelData.SpaceMissionTime));

    protected override JsonObject BuildJoinFacts() => WithStage(base.BuildJoinFacts());
    protected override JsonObject BuildResultFacts() => WithStage(base.BuildResultFacts());

    JsonObject WithStage(JsonObject facts)
    {
        facts["race_stage"] = Stage;
        return facts;
    }

    // ---- from stage to stage

    public override int Stage => Math.Clamp(stage, 0, Stages.Count - 1);
    public MissionStage Current => Stages[Stage];
    /// <summary>Number of stages won on this weekend.</summary>
    public int StagesWon => HasClaimed ? Stage + 1 : Stage;

    /// <summary>
    /// Begins a race. On a new weekend it leads to the first stage. On the same weekend it leads to
    /// the next stage if the player has won the last race, and otherwise to the same stage again.
    /// </summary>
    public override void Begin(Period period)
    {
        stage.Value = period.Start != StartTime ? 0 : Math.Min(canGoOn ? Stage + 1 : Stage, Stages.Count - 1);
        canGoOn.Value = false;
        base.Begin(period);
    }

    public override RewardBundle ClaimPrize()
    {
        canGoOn.Value |= CanClaimPrize;
        return base.ClaimPrize();
    }

    // ---- a lost level takes the rocket back to the start, unless the rocket has already landed

    int WinsAtStake => IsValid && Progress < Target ? Progress : 0;

    void ILevelLostListener.OnLevelLost()
    {
        if (WinsAtStake > 0) SetWins(0);
    }

    IEnumerable<Stake> IStakeSource.GetStakes() => WinsAtStake > 0 ? [new(StakeKind.achievement, TokenPicture, $"+{WinsAtStake}")] : [];
}

/// <summary>Stage of the space mission.</summary>
/// <param name="Planet">Part of the names of the planet's pictures.</param>
/// <param name="Title">Key of the text for the title of the window.</param>
/// <param name="Name">Key of the text for the name of the planet.</param>
/// <param name="Wins">Number of levels to win in a row.</param>
public sealed record MissionStage(string Planet, string Title, string Name, int Wins, PlacePrize Prize);

using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race of five rockets on every second weekend. It leads to the Moon, and for players who win there on to Mars and to Saturn. Only levels
/// won in a row count, and only the first player to land gets a prize.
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
    readonly Saved<bool> goesOn = new("_KeyLevelAdd_SpaceMissionManager");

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
    /// Begins with the first stage on a new weekend, and with the next one if the player has claimed a prize on the same weekend.
    /// </summary>
    public override void Begin(Period period)
    {
        stage.Value = period.Start != StartTime ? 0 : Math.Min(goesOn ? Stage + 1 : Stage, Stages.Count - 1);
        goesOn.Value = false;
        base.Begin(period);
    }

    public override RewardBundle ClaimPrize()
    {
        goesOn.Value |= CanClaimPrize;
        return base.ClaimPrize();
    }

    // ---- a lost level takes the rocket back to the start, unless it has landed

    int AtStake => IsValid && Progress < Target ? Progress : 0;

    void ILevelLostListener.OnLevelLost()
    {
        if (AtStake > 0) SetWins(0);
    }

    IEnumerable<Stake> IStakeSource.GetStakes() => AtStake > 0 ? [new(StakeKind.achievement, TokenPicture, $"+{AtStake}")] : [];
}

/// <param name="Planet">Name of the planet in the names of its pictures.</param>
/// <param name="Title">Key of the text that names the mission.</param>
/// <param name="Wins">Number of levels to win in a row.</param>
public sealed record MissionStage(string Planet, string Title, string Name, int Wins, PlacePrize Prize);

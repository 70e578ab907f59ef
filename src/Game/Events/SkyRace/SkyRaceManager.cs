using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race of five players on every second weekend. The first three who win fifteen levels get prizes.
/// </summary>
public sealed class SkyRaceManager() : FlightManager("SkyRaceManager", category: 1, winners: 3, weeks: 0)
{
    static readonly PlacePrize[] Prizes =
    [
        new("ui/chest-gold", Goods.Of(lifeMinutes: 60, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        new("ui/chest-silver", Goods.Of(lifeMinutes: 30, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1)),
        new("ui/chest-bronze", Goods.Of(rockets: 1, bombs: 1, hammers: 1)),
    ];

    public static SkyRaceManager Instance => RunningGame.Get<SkyRaceManager>();

    public override LevelToken Token => LevelToken.skyRace;
    public override string TokenPicture => "ui/event-sky-race";
    public override int Target => 15;
    public override PlacePrize? GetPlacePrize(int place) => Prizes.ElementAtOrDefault(place);
    protected override ItemChangeReason PrizeReason => ItemChangeReason.SkyRace;
    protected override string ReportName => "skyrace";
    protected override string HintText => "SkyRaceEntryHint";
    public override (string Invitation, string Flight) Windows => (nameof(SkyRaceDetailWindow), nameof(SkyRaceWindow));

    protected override int WinsOf(VantrelData player) => player.SkyRaceCnt;
    protected override string WonAtOf(VantrelData player) => player.SkyRaceTime;
    protected override JsonObject BuildScoreFields() => BuildWins(nameof(VantrelData.SkyRaceCnt), nameof(VantrelData.SkyRaceTime));

    /// <summary>Place for which the player last claimed a prize. The next invitation mentions it. Not saved.</summary>
    public int? LastPrize { get; private set; }

    public override RewardBundle ClaimPrize()
    {
        if (CanClaimPrize) LastPrize = OwnPlace;
        return base.ClaimPrize();
    }
}

using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race that runs twice a week: won levels bring cups, and the ten players of a group with the most cups win prizes. The first level won in
/// a race also gives unlimited lives for some time.
/// </summary>
public sealed class CupRaceManager() : RaceManager("CupRaceManager", category: 0), IMapPopUpSource, IHardLevelBonus
{
    /// <summary>Minutes of unlimited lives for the first level won in a race.</summary>
    public const int FreeMinutes = 30;

    static readonly PlacePrize[] Prizes =
    [
        new(
            "ui/chest-gold",
            Goods.Of(lifeMinutes: 180, rockets: 3, bombs: 3, colourBalls: 3, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
        new("ui/chest-silver", Goods.Of(lifeMinutes: 120, rockets: 2, bombs: 2, colourBalls: 2, hammers: 1, ferrisWheels: 1)),
        new("ui/chest-bronze", Goods.Of(lifeMinutes: 60, rockets: 2, bombs: 2, colourBalls: 2)),
        .. Enumerable.Repeat(new PlacePrize("ui/chest-wood", Goods.Of(hammers: 1, crossRockets: 1, ferrisWheels: 1)), 7),
    ];

    readonly Saved<bool>
        introShown = new("_KeyHasTip_CupRaceManager"),
        hasWon = new("_KeyFirstWin_CupRaceManager"),
        livesGiven = new("_Key_Life_30_Minute_CupRaceManager");

    public static CupRaceManager Instance => RunningGame.Get<CupRaceManager>();

    public override LevelToken Token => LevelToken.cupRace;
    public override string TokenPicture => "ui/cup";
    public override PlacePrize? GetPlacePrize(int place) => Prizes.ElementAtOrDefault(place);
    protected override ItemChangeReason PrizeReason => ItemChangeReason.CupRace;

    protected override int ScoreOf(GroupMember member) => member.Player.CupCount;
    protected override JsonObject BuildScoreFields() => new() { ["CupCount"] = Progress };

    protected override Period? FindPeriod() => Period.Weekly(Now, minMinutes: 6, DayOfWeek.Monday, DayOfWeek.Wednesday, DayOfWeek.Friday);

    protected override void Reset()
    {
        base.Reset();
        (introShown.Value, hasWon.Value, livesGiven.Value) = (false, false, false);
    }

    public bool HasFirstWin => hasWon;

    public override void AddTokens(int count)
    {
        if (count > 0) hasWon.Value = true;
        base.AddTokens(count);
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(CupRaceDetailWindow), () => IsValid && !introShown) { Before = () => introShown.Value = true },
        new(nameof(CupRaceLife30Window), () => IsValid && hasWon && !livesGiven) { Before = GiveLives },
        new(nameof(CupRaceWindow), () => IsValid && IsEnded && HasGroup),
    ];

    void GiveLives()
    {
        livesGiven.Value = true;
        PlayerDataManager.Instance.AddInfiniteLifeHours(FreeMinutes / 60f);
    }

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel<CupRaceWindow>();
        else PanelHelper.ShowPanel<CupRaceDetailWindow>(static window => window.Setup(PlayLevel.Open));
    }
}

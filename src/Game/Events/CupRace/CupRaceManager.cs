using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race that runs twice a week: won levels bring cups, and the ten players of a group with the most cups win prizes. The first level won in
/// a race also gives half an hour of unlimited lives.
/// </summary>
public sealed class CupRaceManager() : RaceManager("CupRaceManager", category: 0), IMapPopUpSource, IHardLevelBonus
{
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
        hasTip = new("_KeyHasTip_CupRaceManager"),
        firstWin = new("_KeyFirstWin_CupRaceManager"),
        hasLives = new("_Key_Life_30_Minute_CupRaceManager");

    public static CupRaceManager Instance => RunningGame.Get<CupRaceManager>();

    public override LevelToken Token => LevelToken.cupRace;
    public override string TokenPicture => "ui/cup";
    public override PlacePrize? GetPlacePrize(int place) => Prizes.ElementAtOrDefault(place);
    protected override ItemChangeReason PrizeReason => ItemChangeReason.CupRace;

    protected override int ScoreOf(GroupMember member) => member.Player.CupCount;
    protected override JsonObject BuildScoreFields() => new() { ["CupCount"] = Progress };

    protected override Period? FindPeriod() => Period.Weekly(Now, leastMinutes: 6, DayOfWeek.Monday, DayOfWeek.Wednesday, DayOfWeek.Friday);

    protected override void Reset()
    {
        base.Reset();
        (hasTip.Value, firstWin.Value, hasLives.Value) = (false, false, false);
    }

    public bool HasFirstWin => firstWin;

    public override void AddTokens(int count)
    {
        if (count > 0) firstWin.Value = true;
        base.AddTokens(count);
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
    [
        new(nameof(CupRaceDetailWindow), () => IsValid && !hasTip) { Before = () => hasTip.Value = true },
        new(nameof(CupRaceLife30Window), () => IsValid && firstWin && !hasLives) { Before = GiveLives },
        new(nameof(CupRaceWindow), () => IsValid && IsEnded && HasGroup),
    ];

    void GiveLives()
    {
        hasLives.Value = true;
        PlayerDataManager.Instance.AddInfiniteLifeHours(.5f);
    }

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel<CupRaceWindow>();
        else PanelHelper.ShowPanel<CupRaceDetailWindow>(static window => window.Setup(PlayLevel.Open));
    }
}

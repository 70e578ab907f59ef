using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Race for players who have won every level of the game. They play the hardest levels again, one in each round, and the ten players of a
/// group with the highest scores win prizes.
/// </summary>
public sealed class ClearanceManager() : RaceManager("ClearanceManager", category: 3), IMapPopUpSource, IHardLevelBonus
{
    /// <summary>Minutes that must be left for a race to begin.</summary>
    const int LeastMinutes = 11;

    static readonly PlacePrize[] Prizes =
    [
        PlacePrize.Of(Goods.Of(coins: 300)), PlacePrize.Of(Goods.Of(coins: 200)), PlacePrize.Of(Goods.Of(coins: 100)),
        .. Enumerable.Repeat(PlacePrize.Of(Goods.Of(hammers: 3)), 3), .. Enumerable.Repeat(PlacePrize.Of(Goods.Of(hammers: 2)), 4),
    ];

    readonly Saved<int> collectNum = new("_KeyCollectNum_ClearanceManager"), levelIndex = new("_KeyLevel_Index_ClearanceManager");
    int? shownRound;

    public static ClearanceManager Instance => RunningGame.Get<ClearanceManager>();

    public override LevelToken Token => LevelToken.clearance;
    public override string TokenPicture => "ui/crown-1";
    public override PlacePrize? GetPlacePrize(int place) => Prizes.ElementAtOrDefault(place);
    protected override ItemChangeReason PrizeReason => ItemChangeReason.CupRace;

    protected override int ScoreOf(GroupMember member) => member.Player.RoundCompCnt;
    protected override JsonObject BuildScoreFields() => new() { ["RoundCompCnt"] = collectNum.Value };
    protected override bool JoinsByTap => true;

    // ---- when it runs

    /// <summary>Players who take part already may go on when the game gets new levels.</summary>
    protected override int FirstLevel => IsValid ? 0 : ProgressManager.LevelCount;
    public override bool IsOver => base.IsOver || !HasGroup && ProgressManager.Instance.currentLevelIndex < ProgressManager.LevelCount;

    protected override int MostDays => 366;
    protected override Period? FindPeriod()
    {
        foreach (var period in BuildPeriods())
            if (period.Start < Now && Now < period.End && Period.MinutesUntil(period.End, Now) >= LeastMinutes) return period;
        return null;
    }

    /// <summary>
    /// Periods of the race, counted from the time that the online configuration gives for this version of the game: the year before that
    /// time, then one period for each week.
    /// </summary>
    static IEnumerable<Period> BuildPeriods()
    {
        var code = $"{NativeSdkBridge.GetAppVersionCode()}";
        var version = OnlineConfigStore.Instance.GetValue(ConfigTableId.graduate_activity_endtime, code);
        if (!DateTime.TryParse(version["end_time"].AsString(), CultureInfo.InvariantCulture, out var day)) yield break;
        var start = day.AddHours(8);
        yield return new(start.AddYears(-1), start);
        for (var cycle = 1; cycle < version["max_cycle"].AsInt(); cycle++) yield return new(start, start = start.AddDays(7));
    }

    protected override void Reset()
    {
        base.Reset();
        (collectNum.Value, shownRound) = (0, null);
    }

    // ---- levels: each race continues where the last one stopped

    List<LevelInfo> Levels => field ??= ProgressManager.Instance.BuildHardLevelList();

    public LevelInfo? GetCurrentLevelInfo() => HasGroup ? Levels[levelIndex % Levels.Count] : null;

    /// <summary>Zero-based round that the map shows: still the old one until <see cref="ShowProgress"/> has been called.</summary>
    public int Round => shownRound ?? Progress;

    protected override bool AcceptsPoints => IsRunning && HasGroup;

    public override void AddTokens(int count)
    {
        if (count == 0) return;
        shownRound ??= Progress;
        Progress++;
        collectNum.Value += count;
        levelIndex.Value = (levelIndex + 1) % Levels.Count;
    }

    // ---- on the map

    /// <summary>Plays the animation for a new round. Returns false if the player hasn't reached one.</summary>
    public bool ShowProgress()
    {
        if (Round == Progress) return false;
        shownRound = null;
        ClearanceWidget.Instance?.PlayRoundAdvance();
        return true;
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(ClearanceWindow), () => IsValid && IsEnded && HasGroup)];

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel<ClearanceWindow>();
        else PanelHelper.ShowPanel<ClearanceStartWindow>();
    }
}

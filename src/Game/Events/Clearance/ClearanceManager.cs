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
    /// <summary>A race doesn't begin if fewer minutes of its period are left.</summary>
    const int MinMinutes = 11;

    static readonly PlacePrize[] Prizes =
    [
        PlacePrize.Of(Goods.Of(coins: 300)), PlacePrize.Of(Goods.Of(coins: 200)), PlacePrize.Of(Goods.Of(coins: 100)),
        .. Enumerable.Repeat(PlacePrize.Of(Goods.Of(hammers: 3)), 3), .. Enumerable.Repeat(PlacePrize.Of(Goods.Of(hammers: 2)), 4),
    ];

    readonly Saved<int> score = new("_KeyCollectNum_ClearanceManager"), levelIndex = new("_KeyLevel_Index_ClearanceManager");
    /// <summary>Round that the map still shows after a win; null if it shows the current one.</summary>
    int? shownRound;

    public static ClearanceManager Instance => RunningGame.Get<ClearanceManager>();

    public override LevelToken Token => LevelToken.clearance;
    public override string TokenPicture => "ui/crown-1";
    public override PlacePrize? GetPlacePrize(int place) => Prizes.ElementAtOrDefault(place);
    protected override ItemChangeReason PrizeReason => ItemChangeReason.CupRace;

    protected override int ScoreOf(GroupMember member) => member.Player.RoundCompCnt;
    protected override JsonObject BuildScoreFields() => new() { ["RoundCompCnt"] = score.Value };
    protected override bool JoinsByTap => true;

    // ---- when it runs

    /// <summary>Players must have won all levels when the race begins. Levels that the game gets later don't lock it again.</summary>
    protected override int FirstLevel => IsValid ? 0 : ProgressManager.LevelCount;
    public override bool IsOver => base.IsOver || !HasGroup && ProgressManager.Instance.currentLevelIndex < ProgressManager.LevelCount;

    protected override int MaxDays => 366;
    protected override Period? FindPeriod()
    {
        foreach (var period in BuildPeriods())
            if (period.Start < Now && Now < period.End && Period.MinutesUntil(period.End, Now) >= MinMinutes) return period;
        return null;
    }

    /// <summary>
    /// Returns all periods of the race for this version of the game. The first one lasts a year, until 8:00 on the day that the online
    /// configuration gives. Then a new one begins every week.
    /// </summary>
    static IEnumerable<Period> BuildPeriods()
    {
        var code = $"{NativeSdkBridge.GetAppVersionCode()}";
        var version = OnlineConfigStore.Instance.GetValue(ConfigTableId.graduate_activity_endtime, code);
        if (!DateTime.TryParse(version["end_time"].AsString(), CultureInfo.InvariantCulture, out var day)) yield break;
        var start = day.AddHours(8);
        yield return new(start.AddYears(-1), start);
        for (var cycle = 1; cycle < version["max_cycle"].AsInt(); cycle++, start = start.AddDays(7))
            yield return new(start, start.AddDays(7));
    }

    protected override void Reset()
    {
        base.Reset();
        (score.Value, shownRound) = (0, null);
    }

    // ---- levels: each race continues where the last one stopped

    List<LevelInfo> Levels => field ??= ProgressManager.Instance.BuildHardLevelList();

    public LevelInfo? GetCurrentLevelInfo() => HasGroup ? Levels[levelIndex % Levels.Count] : null;

    /// <summary>Zero-based round that the map shows. After a win it changes only when <see cref="ShowProgress"/> is called.</summary>
    public int Round => shownRound ?? Progress;

    protected override bool AcceptsPoints => IsRunning && HasGroup;

    public override void AddTokens(int count)
    {
        if (count == 0) return;
        shownRound ??= Progress;
        Progress++;
        score.Value += count;
        levelIndex.Value = (levelIndex + 1) % Levels.Count;
    }

    // ---- on the map

    /// <summary>Animates the change to a new round on the map. Returns false if the round hasn't changed since the last call.</summary>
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

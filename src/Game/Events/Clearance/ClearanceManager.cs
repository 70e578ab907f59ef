using System.Globalization;
using System.Text.Json.Nodes;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// For those who have won every level. Week after week they play the hardest ones again, round by round, and the ten players of a group who
/// win most of them take prizes.
/// </summary>
public sealed class ClearanceManager() : RaceManager("ClearanceManager", category: 3), IOpensOnMap, IPaysByHardness
{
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

    // ---- its time

    /// <summary>Who is in it stays when new levels come.</summary>
    protected override int FirstLevel => IsValid ? 0 : ProgressManager.LevelCount;
    public override bool IsOver => base.IsOver || !HasGroup && ProgressManager.Instance.currentLevelIndex < ProgressManager.LevelCount;

    protected override int MostDays => 366;
    protected override Period? FindPeriod() =>
        BuildPeriods().Where(cycle => cycle.Start < Now && Now < cycle.End && Period.MinutesUntil(cycle.End, Now) >= LeastMinutes).Cast<Period?>().FirstOrDefault();

    /// <summary>Weeks, from the day on which this version came out. The year before was a single one.</summary>
    static IEnumerable<Period> BuildPeriods()
    {
        var version = OnlineConfigStore.Instance.GetValue(ConfigTableId.graduate_activity_endtime, $"{NativeSdkBridge.GetAppVersionCode()}");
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

    // ---- its levels: the next event goes on where the last one stopped

    List<LevelInfo> Levels => field ??= ProgressManager.Instance.BuildHardLevelList();

    public LevelInfo? GetCurrentLevelInfo() => HasGroup ? Levels[levelIndex % Levels.Count] : null;

    /// <summary>The map shows a new one a little later than it is reached.</summary>
    public int Round => shownRound ?? Progress;

    protected override bool TakesPoints => IsRunning && HasGroup;

    public override void AddTokens(int count)
    {
        if (count == 0) return;
        shownRound ??= Progress;
        Progress++;
        collectNum.Value += count;
        levelIndex.Value = (levelIndex + 1) % Levels.Count;
    }

    // ---- where it shows

    /// <summary>Shows a new round. No, if there is none.</summary>
    public bool ShowProgress()
    {
        if (Round == Progress) return false;
        shownRound = null;
        ClearanceWidget.Instance?.PlayRoundAdvance();
        return true;
    }

    IEnumerable<Occasion> IOpensOnMap.Occasions => [new(nameof(ClearanceWindow), () => IsValid && IsEnded && HasGroup)];

    protected override void OnTapped()
    {
        if (HasGroup) PanelHelper.ShowPanel<ClearanceWindow>();
        else PanelHelper.ShowPanel<ClearanceStartWindow>();
    }
}

using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of the Christmas party and the New Year party. These events have stages, in which players collect cubes of one colour in new levels
/// for a prize. Some prizes are minutes during which the cubes count twice. Neither party is released yet: see <see cref="EventGate"/>.
/// </summary>
public abstract class AnniversaryManager(string name, CollectTipKind collects, EventDate date)
    : DatedEventManager($"veko_KeyIsValid_{name}", $"veko_KeyEndTime_{name}", $"veko_KeyOpenStatus_{name}", date),
    IBoardListener, ILevelWonListener, IVictoryAnimation
{
    readonly Saved<int> curStage = new($"veko_KeyCurStage_{name}"), progressInCurStage = new($"veko_KeyProgressInCurStage_{name}");
    readonly Saved<DateTime> doubleEndTime = new($"zvq_KeyDoubleEndTime_{name}");
    readonly StageReports reports = new($"veko_KeyStartTime_{name}", new($"veko_KeyPopCount_{name}", $"veko_KeyLastPopResetTime_{name}"));
    readonly LevelGain gain = new($"gain_{name}");

    /// <summary>Picture of the cubes to collect.</summary>
    public string Target => CollectTipPictures.Of(collects)[0];
    /// <summary>Part of the names of the party's pictures and effects.</summary>
    public abstract string Theme { get; }

    // ---- when it runs

    protected override int FirstLevel => EventGate.UnlockLevel;
    public override bool IsOver => Now > EndTime;
    protected override void Reset() => curStage.Value = progressInCurStage.Value = 0;

    /// <summary>Only one party runs at a time.</summary>
    protected override Period? FindPeriod()
    {
        var isBlocked = IExclusiveEvent.Any || Managers.All<AnniversaryManager>().Any(static party => party.IsValid);
        return isBlocked ? null : base.FindPeriod();
    }

    public override void Begin(Period period)
    {
        base.Begin(period);
        reports.Clear();
        AdjustEventTable.TrackMoment("anniversary_begun");
    }

    public override void ResetDaily()
    {
        if (IsUnlocked && IsValid && CurrentStage != null) reports.BeginDay();
    }

    // ---- stages

    /// <summary>Zero-based index of the current stage; the number of stages when all are done.</summary>
    public int CurStage => curStage;
    public int ProgressInCurStage => progressInCurStage;
    /// <summary>Current stage; null when all are done.</summary>
    public AnniversaryStage? CurrentStage => AnniversaryStage.All.ElementAtOrDefault(curStage);

    public override bool CanClaimPrize => IsUnlocked && IsValid && progressInCurStage >= CurrentStage?.Target;

    /// <summary>Gives the prize of the completed stage. The next stage begins with a progress of 0.</summary>
    public RewardBundle ClaimPrize()
    {
        if (!CanClaimPrize) return new();
        var prize = CurrentStage!.Prize;
        Give(prize with { doubleMinutes = 0 });
        AddDoubleMinutes(prize.doubleMinutes);
        reports.OnClaimed(curStage);
        (curStage.Value, progressInCurStage.Value) = (curStage + 1, 0);
        reports.BeginStage();
        return prize;
    }

    /// <summary>Extends the time in which cubes count twice, for this party only.</summary>
    void AddDoubleMinutes(int minutes)
    {
        if (minutes > 0) doubleEndTime.Value = (doubleEndTime < Now ? Now : doubleEndTime).AddMinutes(minutes);
    }

    /// <summary>Whole seconds for which cubes still count twice; −1 if they don't.</summary>
    public int GetDoubleRemainingSeconds() => IsUnlocked && IsValid && Now < doubleEndTime ? (int)(doubleEndTime - Now).TotalSeconds : -1;

    // ---- cubes collected in levels

    CollectTipKind Wanted => IsUnlocked && IsValid && CurrentStage != null && !CanClaimPrize ? collects : CollectTipKind.none;

    void IBoardListener.OnLevelLoaded() => gain.Clear();
    void IBoardListener.OnCleared(EItemType type, EColorType colour, int x, int y) =>
        gain.AddIfWanted(CollectTipKinds.Of(type, colour), Wanted, x, y);
    void IBoardListener.OnCombined(EItemType combination, int x, int y) => gain.AddIfWanted(CollectTipKinds.Of(combination), Wanted, x, y);

    void ILevelWonListener.OnLevelWon(int stars)
    {
        if (!IsValid || gain.Count == 0) return;
        progressInCurStage.Value += GetDoubleRemainingSeconds() > 0 ? 2 * gain.Count : gain.Count;
        if (CanClaimPrize) reports.OnFinished(curStage);
    }

    Node? IVictoryAnimation.ShowGain() =>
        gain.Count > 0 ? new AnniversaryVictoryWidget(this, gain.Count, isDoubled: GetDoubleRemainingSeconds() > 0) : null;

    /// <summary>Reports to analytics that the party's window was opened.</summary>
    public void IncrementPopCount() => reports.OnShown(curStage);
}

/// <summary>Christmas party, in the two weeks up to Christmas.</summary>
public sealed class Anniversary2022Manager() : AnniversaryManager(
    "Anniversary2022Manager", CollectTipKind.cube_blue, new("zvq_Anniversary2022_12_12_To_12_25", new(2022, 12, 12), new(2022, 12, 25)))
{
    public static Anniversary2022Manager Instance => RunningGame.Get<Anniversary2022Manager>();
    public override string Theme => "christmas";
}

/// <summary>New Year party. It begins on the day after the Christmas party.</summary>
public sealed class Anniversary2022NewYear2023Manager() : AnniversaryManager(
    "Anniversary2022_NewYear_2023", CollectTipKind.cube_red,
    new("zvq_Anniversary2022_12_26_To_1_3", new(2022, 12, 26), new(2023, 1, 3))), ILevelEntrySource
{
    public static Anniversary2022NewYear2023Manager Instance => RunningGame.Get<Anniversary2022NewYear2023Manager>();
    public override string Theme => "new-year";

    Festival ILevelEntrySource.Festival => Festival.NewYear;
    string ILevelEntrySource.Picture => "anniversary/new-year-3";
    float ILevelEntrySource.Part => IsValid && CurrentStage is { } stage ? ProgressInCurStage / (float)stage.Target : 0;

    void ILevelEntrySource.Name(Text caption)
    {
        if (!IsValid) caption.Show(Days);
        else if (CurrentStage is { } stage) caption.Show($"{new Amount(ProgressInCurStage)}/{new Amount(stage.Target)}");
        else caption.Localise("Finished");
    }

    void ILevelEntrySource.OnTapped()
    {
        if (IsValid) PanelHelper.ShowPanel<Anniversary2022Window_NewYear_2023>();
        else PanelHelper.ShowPanel<Anniversary2022DetailWindow_NewYear_2023>();
    }
}

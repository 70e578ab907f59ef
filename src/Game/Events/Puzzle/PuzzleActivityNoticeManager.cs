namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that puzzles are coming. Its only date is long over.</summary>
public sealed class PuzzleActivityNoticeManager() : DatedEventManager(
    "zvq_KeyIsValid_PuzzleActivityNoticeManager", "zvq_KeyEndTime_PuzzleActivityNoticeManager", "zvq_KeyOpenRecord_PuzzleActivityNoticeManager",
    new EventDate("zvq_PuzzleNotice_ID_2020_11_9_to_11_12", new(new(2020, 11, 9), new(2020, 11, 12, 23, 59, 59)))), IStandsOnHome
{
    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() { }

    HomeSign? IStandsOnHome.Sign => IsUnlocked && IsRunning && PuzzleActivityManager.Instance.CurrentPuzzle == null ? new("puzzle/piece", GetRemainingSeconds()) : null;
    void IStandsOnHome.OnTapped() => PanelHelper.ShowPanel<PuzzleNoticeWindow>();
}

/// <summary>Says that a puzzle is on its way.</summary>
public sealed class PuzzleNoticeWindow() : NoticeWindow("PuzzleNoticeWindowTitle", "PuzzleNoticeWindowDesc", "puzzle/pieces");

namespace Cubegrove.Game.Events;

/// <summary>Announces the event with jigsaw puzzles before it begins. The only date of this notice is in the past.</summary>
public sealed class PuzzleActivityNoticeManager() : NoticeManager(
    "PuzzleActivityNoticeManager", new("zvq_PuzzleNotice_ID_2020_11_9_to_11_12", new(2020, 11, 9), new(2020, 11, 12))), IHomeEntrySource
{
    HomeSign? IHomeEntrySource.Sign => IsUnlocked && IsRunning && PuzzleActivityManager.Instance.CurrentPuzzle == null
        ? new("puzzle/piece", GetRemainingSeconds())
        : null;
    void IHomeEntrySource.OnTapped() => PanelHelper.ShowPanel<PuzzleNoticeWindow>();
}

/// <summary>Window that announces a puzzle.</summary>
public sealed class PuzzleNoticeWindow() : NoticeWindow("PuzzleNoticeWindowTitle", "PuzzleNoticeWindowDesc", "puzzle/pieces");

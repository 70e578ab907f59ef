using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Takes a picture of every level that lies in the designers' folder. What is being drawn meanwhile waits, and is there again at the end.</summary>
public sealed class EditorScreenshotTool : Behaviour
{
    const string Folder = "ScreenshotPicture_Editor";
    /// <summary>After so many steps all cells have their edges.</summary>
    const int Steps = 3;

    bool isRunning;

    public static EditorScreenshotTool? Instance => RunningGame.Find<EditorScreenshotTool>();

    public void StartRun()
    {
        if (!isRunning && LevelFilePaths.IsEditorMode) Run(TakeAll());
    }

    IEnumerator<Wait> TakeAll()
    {
        var (board, view) = (LevelEditorBoard.Instance, LevelEditorScene.View!);
        var (open, levelId, variant) = (LevelFile.Write(board.ToLevel()), board.Info.levelId, board.mFailNum);
        isRunning = view.ShowsAll = true;
        try
        {
            DifficultyReviseFile.Instance.ScanLevelFiles();
            foreach (var file in DifficultyReviseFile.Instance.Files)
            {
                if (!board.LoadLevelFile(file.LevelId, file.Variant)) continue;
                for (var step = 0; step < Steps; step++) yield return Wait.Frame;
                yield return Wait.Drawn;
                LevelPhotos.Take(view.Parent!, Folder, file.Name);
            }
        }
        finally                                              // also when the designer leaves
        {
            isRunning = view.ShowsAll = false;
            board.Show(LevelFile.Read(open));
            (board.Info.levelId, board.mFailNum) = (levelId, variant);
        }
    }
}

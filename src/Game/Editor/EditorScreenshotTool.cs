using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Saves pictures of all levels in the designers' folder. The other tools are disabled meanwhile. Afterwards the open level
/// is restored with its unsaved changes.
/// </summary>
public sealed class EditorScreenshotTool : Behaviour
{
    const string Folder = "ScreenshotPicture_Editor";
    /// <summary>Number of steps after which the board has drawn all its borders.</summary>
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
        var cover = CoverTools();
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
        finally                                              // also when it is stopped, or the designer leaves the editor
        {
            cover.Destroy();
            isRunning = view.ShowsAll = false;
            board.Show(LevelFile.Read(open));
            (board.Info.levelId, board.mFailNum) = (levelId, variant);
        }
    }

    /// <summary>Stops all taps on the tools. Only a button that ends the run is left.</summary>
    Node CoverTools()
    {
        var stop = new ToolButton("ui/exit", "停止截图", StopTasks) { Wide = false, Width = 200 };
        var cover = new Node { Floats = true, Wide = true, Tall = true, BlocksTaps = true, Order = WindowBase.TopOrder };
        RunningGame.Current.Screen.Add(cover.With(stop.In(Bottom)));
        return cover;
    }
}

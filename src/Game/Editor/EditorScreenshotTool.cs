using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Saves a picture of each level in the designers' folder. To do this, it opens all levels in the editor one after the other, so the other
/// tools are disabled meanwhile. Afterwards it opens the designer's level again, with its unsaved changes.
/// </summary>
public sealed class EditorScreenshotTool : Behaviour
{
    const string Folder = "ScreenshotPicture_Editor";
    /// <summary>Number of frames after which the borders of all cells are visible.</summary>
    const int FramesToDraw = 3;

    bool isRunning;

    public static EditorScreenshotTool? Instance => RunningGame.Find<EditorScreenshotTool>();

    public void StartRun()
    {
        if (isRunning || !LevelFilePaths.IsEditorMode) return;
        try { Run(TakeAll(LevelEditorBoard.Instance.Remember())); }
        catch (LevelException error) { SimpleInfoTipWindow.ShowText(error.Message); }
    }

    /// <param name="reopen">Opens the designer's level again.</param>
    IEnumerator<Wait> TakeAll(Action reopen)
    {
        var (board, view) = (LevelEditorBoard.Instance, LevelEditorScene.View!);
        var cover = CoverTools();
        isRunning = view.ShowsAll = true;
        try
        {
            DifficultyReviseFile.Instance.ScanLevelFiles();
            foreach (var file in DifficultyReviseFile.Instance.Files)
            {
                if (!board.LoadLevelFile(file.LevelId, file.Variant)) continue;
                for (var frame = 0; frame < FramesToDraw; frame++) yield return Wait.Frame;
                yield return Wait.Drawn;
                if (!LevelPhotos.Take(view.Parent!, Folder, file.Name)) yield break;
            }
        }
        finally                                              // also if the designer stops the run or leaves the editor
        {
            cover.Destroy();
            isRunning = view.ShowsAll = false;
            reopen();
        }
    }

    /// <summary>Covers the screen, so that only a button that stops the run can be tapped.</summary>
    Node CoverTools()
    {
        var stop = new ToolButton("ui/exit", "停止截图", StopTasks) { Wide = false, Width = 200 };
        var cover = new Node { Floats = true, Wide = true, Tall = true, BlocksTaps = true, Order = WindowBase.TopOrder };
        RunningGame.Current.Screen.Add(cover.With(stop.In(Bottom)));
        return cover;
    }
}

using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Takes a screenshot of every level, for level designers. Afterwards it starts the designer's level again.</summary>
partial class GameWindow
{
    public void CaptureAllLevelScreenshots() => Run(CaptureLevels());

    static IEnumerator<Wait> CaptureLevels()
    {
        var played = GamePlay.mLevelInfo;
        Status.screenshotMode = true;                        // suppresses all windows over the board
        try
        {
            foreach (var level in ProgressManager.Instance.levels)
            {
                yield return Wait.Seconds(.2f);
                if (!File.Exists(LevelFilePaths.GetFile(level.fileName, level.index)))
                {
                    Log.InEditor($"仅在编辑器上输出，屏幕截图，文件不存在：{level.fileName}");
                    continue;
                }
                GamePlay.mLevelInfo = level;
                GamePlay.Instance!.ClearBoard();
                GamePlay.Instance.StartLevel(restart: false);
                yield return Wait.Seconds(.5f);
                yield return Wait.Drawn;
                if (!LevelPhotos.Take(RunningGame.Current.Screen, "ScreenshotPicture", level.fileName)) break;
            }
        }
        finally                                              // also if the designer returns to the editor, which opens this level
        {
            Status.screenshotMode = false;
            GamePlay.mLevelInfo = played;
        }
        LevelExits.StartInPlace();
        Log.InEditor("仅在编辑器上输出，屏幕截图结束");
    }
}

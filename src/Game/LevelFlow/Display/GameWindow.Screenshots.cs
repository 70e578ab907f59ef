using Cubegrove.Engine.Pictures;
using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.LevelFlow;

/// <summary>For designers: a picture of every level that lies in their folder.</summary>
partial class GameWindow
{
    public void CaptureAllLevelScreenshots() => Run(CaptureLevels());

    static IEnumerator<Wait> CaptureLevels()
    {
        Status.screenshotMode = true;                        // no window opens over the board
        var folder = Directory.CreateDirectory(Path.Join(LevelFilePaths.GetProjectDir(), "ScreenshotPicture"));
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
            if (Photo.Of(RunningGame.Current.Screen) is { } picture) File.WriteAllBytes(Path.Join(folder.FullName, $"{level.fileName}.png"), Upright(picture).ToPng());
        }
        Status.screenshotMode = false;
        Log.InEditor("仅在编辑器上输出，屏幕截图结束");
    }

    /// <summary>Its middle, 9 : 16.</summary>
    static Pixels Upright(Pixels picture)
    {
        int width = Math.Min(picture.Width, picture.Height * 9 / 16), height = Math.Min(picture.Height, picture.Width * 16 / 9);
        return picture.Cut((picture.Width - width) / 2, (picture.Height - height) / 2, width, height);
    }
}

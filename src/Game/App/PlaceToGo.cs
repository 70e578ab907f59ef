using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>Stands where the map will be: one button, which leads to the next level.</summary>
public sealed class PlaceToGo : GameScene
{
    public PlaceToGo()
    {
        var button = Button(Green, "Play", size: Huge);
        button.Clicked += () =>
        {
            PlayClick();
            OpenPreview();
        };
        Fill(new Backdrop("scene/map1"), Column(button));
    }

    /// <summary>Who has just won a level and wants to go on, sees the next one at once.</summary>
    protected override void OnStarted()
    {
        var status = GamePlay.mGameStatus;
        if (status.autoOpenNextLevel) OpenPreview();
        status.autoOpenNextLevel = false;
    }

    static void OpenPreview()
    {
        var progress = ProgressManager.Instance;
        var level = progress.GetLevelInfo(progress.currentLevelIndex) ?? progress.levels[^1];
        PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
    }
}

using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>Stands where the map will be, and leads into the next level.</summary>
public sealed class PlaceToGo : GameScene
{
    public PlaceToGo()
    {
        var button = Button(Green, "Play", size: Huge);
        button.Clicked += static () =>
        {
            PlayClick();
            if (ProgressManager.Instance.GetLevelInfo(ProgressManager.Instance.currentLevelIndex) is { } level) PanelHelper.ShowPanel<LevelPreviewWindow>(window => window.SetLevel(level));
        };
        Fill(new Backdrop("scene/map1"), Column(button));
    }
}

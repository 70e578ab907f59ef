using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Replaces the pause window of a level for designers: returns to the editor or the map, restarts the level or takes screenshots.
/// </summary>
public sealed class EditorPauseWindow : ToolWindow
{
    public EditorPauseWindow() : base("暂停")
    {
        Fill(Grid(2,
            CloseAnd("ui/pencil", "编辑器", static () => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Editor)),
            CloseAnd("ui/tab-chapter", "地图", LevelExits.ToMap),
            CloseAnd("ui/restore", "重玩", QuitConfirmWindow.Ask),
            CloseAnd("ui/save", "全部截图", static () => PanelHelper.GetPanel<GameWindow>()?.CaptureAllLevelScreenshots())));
    }
}

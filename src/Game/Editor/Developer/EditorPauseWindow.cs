using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Editor;

/// <summary>Pauses a level that a designer tries: back into the editor, to the map, or once more.</summary>
public sealed class EditorPauseWindow : ToolWindow
{
    public EditorPauseWindow() : base("暂停")
    {
        Fill(Grid(2,
            Leads("ui/pencil", "编辑器", static () => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Editor)),
            Leads("ui/tab-chapter", "地图", static () => LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main)),
            Leads("ui/restore", "重玩", QuitConfirmWindow.Ask),
            Leads("ui/save", "全部截图", static () => PanelHelper.GetPanel<GameWindow>()?.CaptureAllLevelScreenshots())));
    }

    ToolButton Leads(string icon, string name, Action act) => new(icon, name, () =>
    {
        Active = false;
        act();
    });
}

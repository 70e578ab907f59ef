using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Map;

/// <summary>Shows the top bar and the settings button in a window of their own. The game doesn't open it.</summary>
public sealed class TopBarWidgetWindow : WindowBase
{
    public readonly TopBarWidget mTopBarWidget = new();
    readonly Button mButtonConfig = RoundButton(Violet, "ui/settings"), mButtonAssist = RoundButton(Violet, "ui/pencil");

    public TopBarWidgetWindow()
    {
        mAc_ESC = null;
        FillStage(Row(mTopBarWidget, mButtonAssist, mButtonConfig).In(Top));
        mButtonConfig.Clicked += MainGroup_Home.OnConfigButton;
        mButtonAssist.OnTap(static () => PanelHelper.ShowPanel<EditorAssistWindow>());
    }

    protected override void PopIn()
    {
        mUI.Pad = new(0, SafeAreaManager.GetTopInset(), 0, 0);
        mButtonAssist.Active = LevelFilePaths.IsEditorMode;
        mButtonConfig.Active = LevelManager.Instance.targetScene == SceneId.level_Main;
    }
}

using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Editor;

/// <summary>Shortcuts for designers on the map: go to a level or the editor, get coins, unlock levels. Changes are saved.</summary>
public sealed class EditorAssistWindow : ToolWindow
{
    const int ManyCoins = 9999;

    readonly NumberField mInputField_Pos = new("ui/place", "关卡");

    public EditorAssistWindow() : base("辅助")
    {
        Fill(mInputField_Pos, Grid(2,
            CloseAnd("ui/pencil", "编辑器", static () => LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_Editor)),
            new ToolButton("ui/coin", $"{ManyCoins}", static () => PlayerDataManager.Instance.inventory.gold.Value = ManyCoins),
            new ToolButton("ui/star", "解锁全部关卡", UnlockLevels),
            new ToolButton("ui/bin", "删除数据", RunningGame.Current.Store.DeleteAll)));
    }

    protected override void OnCreated() => mInputField_Pos.Edited += static number =>
    {
        if (number is < 1 or > ProgressManager.LevelCount) return;
        GamePlay.mGameStatus.PutAvatarAt(number - 1);
        PlayerDataManager.Instance.NotifyRefresh();
    };

    static void UnlockLevels()
    {
        ProgressManager.Instance.SetAllStarsThree();
        PlayerDataManager.Instance.NotifyRefresh();
    }
}

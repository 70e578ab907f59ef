using Cubegrove.Game.Events;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Editor;

partial class DeveloperDebuggingWindow
{
    readonly NumberField
        mInputField_LevelStar = new("ui/star", "关卡", whenEmpty: null),
        mInputField_PiggyBank = new("ui/coin", "存钱罐", min: 0),
        mInputField_GameConfig = new("ui/settings", "配置类型"),
        mInputField_FatherCopy = new("ui/star", "母亲节关卡"),
        mInputField_Summer = new("ui/star", "夏日关卡"),
        mInputField_Pass = new("ui/pass-ticket", "通行证", min: 0);
    readonly InputField mInputField_Campaign = Input("", 64);
    readonly ToolButton mButtonFPS, mButtonValidateTime, mButtonSummerStatus, mButtonDifficulty, mButtonDeepSea;
    readonly Text mTextOrder = Text(size: Small), mTextTodayPlayTime = Text(size: Small);

    readonly VersionUpdateInfoWidget mVersionInfoWidget = new() { Active = false };

    public DeveloperDebuggingWindow() : base("开发者")
    {
        Fill(Scroll(
            Grid(2,
                mInputField_LevelStar, mInputField_PiggyBank, mInputField_GameConfig,
                mInputField_Pass, mInputField_FatherCopy, mInputField_Summer),
            Row(Picture("ui/globe", Normal), Text(size: Small).Show("归因"), mInputField_Campaign).Wide(),
            Grid(4,
                new ToolButton("ui/player", "测试用户", static () => PanelHelper.ShowPanel<TestUserWidget>()),
                new ToolButton("ui/globe", "在线参数", static () => PanelHelper.ShowPanel<OnlineParamWidget>()),
                new ToolButton("ui/info", "版本信息", () => mVersionInfoWidget.Active = true),
                new ToolButton("ui/order", "策略", static () => PanelHelper.ShowPanel<FeatureAndStrategyWidget>()),
                mButtonFPS = new("ui/clock", "帧率", OnFpsClick),
                mButtonValidateTime = new("ui/clock", "验证时间", OnValidateTimeClick),
                mButtonSummerStatus = new("ui/tab-chapter", "", OnSummerStatusClick),
                mButtonDifficulty = new("ui/less", "", OnDifficultyClick),
                mButtonDeepSea = new("ui/heart", "", OnDeepSeaClick),
                new ToolButton("ui/plus", "树长大", PlantTreeManager.Instance.FillCan),
                new ToolButton("puzzle/piece", "拼图碎片", FindPiece),
                new ToolButton("ui/video", "广告调试", NativeSdkBridge.ShowMediationDebugger),
                new ToolButton("ui/bin", "删除数据", RunningGame.Current.Store.DeleteAll)),
            mTextOrder, mTextTodayPlayTime));
        BuildAs(Form.Page);
        Add(mVersionInfoWidget);
    }
}

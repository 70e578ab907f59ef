namespace Cubegrove.Game.Editor;

partial class LevelEditorWindow
{
    readonly InputField mInputField_ID = new("ui/badge-cream", Styles.Body(Normal), Text()) { Limit = 12 };
    readonly NumberField
        mInputField_Moves = new("ui/place", "步数", min: 0, max: 99, tip: "步数："),
        mInputField_MaxScore = new("ui/star", "总分", tip: "总分："),
        mInputField_TimeBomb = new("ui/clock", "炸弹", min: 0, max: byte.MaxValue, tip: "定时炸弹："),
        mInputField_DropGroup = new("ui/more", "掉落组"),
        mInputField_ScrollGroup = new("ui/less", "滚动组");
    readonly GoalSlots mTargetElementList = new();
    readonly Flow mDropElementList = Row().Gap(Small);
    readonly ToolButton mButtonGuide, mButtonDifficultyRevise, mButtonHard;
    readonly Slider mSliderCameraPos = new(), mSliderCameraSize = new();
    readonly Node mTopGroup;

    public LevelEditorWindow()
    {
        mAc_ESC = null;
        FillStage(mTopGroup = new Picture("ui/plate-cream") { Wide = true, BlocksTaps = true }.With(Column(
            Grid(3,
                Row(Picture("ui/pencil", Small), mInputField_ID).Wide(), mInputField_Moves, mInputField_MaxScore,
                mInputField_TimeBomb, mInputField_DropGroup, mInputField_ScrollGroup),
            Row(mTargetElementList, mDropElementList).Wide(),
            Grid(7,
                Tool("ui/restore", "打开", () => Open(Info.levelId, Board.mFailNum)),
                Tool("ui/save", "保存", OnSaveClick),
                Tool("ui/go-on", "试玩", OnPlayClick),
                Tool("ui/less", "上一关", () => Open(Math.Max(Info.levelId - 1, 1)), everyClick: true),
                Tool("ui/more", "下一关", () => Open(Info.levelId + 1), everyClick: true),
                Tool("ui/check", "检查目标", OnCheckTargetClick),
                Tool("ui/exit", "退出", OnExitClick),
                Tool("ui/luck", "掉落权重", static () => PanelHelper.ShowPanel<EditorDropWindow>()),
                mButtonHard = Tool("ui/crown-1", "", OnHardClick),
                mButtonGuide = Tool("ui/info", "引导", static () => PanelHelper.ShowPanel<EditorGuideWindow>()),
                mButtonDifficultyRevise = Tool("ui/order", "难度修正", static () => PanelHelper.ShowPanel<EditorDifficultyReviseWindow>()),
                Tool("ui/place", "坐标", OnShowXYClick),
                Tool("ui/video", "截图", static () => EditorScreenshotTool.Instance?.StartRun()),
                Tool("ui/globe", "转换", static () => PanelHelper.ShowPanel<EditorConvertWindow>())),
            Row(mSliderCameraPos, mSliderCameraSize).Wide()).Gap(Small).Wide()).In(Top));
        mSliderCameraPos.Changed += static value => LevelEditorScene.View?.Scroll = value;
        mSliderCameraSize.Changed += static value => LevelEditorScene.View?.Zoom = value;
    }

    static ToolButton Tool(string icon, string name, Action act, bool everyClick = false) =>
        new(icon, name, act, flat: true) { CountsEveryClick = everyClick };

    protected override void PopIn() { }
}

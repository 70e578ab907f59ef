using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.MiniGames;

partial class SmallGameWindow
{
    readonly Picture mFrame = new("stories/frame") { Floats = true, Wide = true, Tall = true };
    readonly Button mButtonReset = RoundButton(Blue, "ui/restore"), mButtonExit = new("ui/close");

    public SmallGameWindow()
    {
        FixedOrder = 0;
        FillStage(mFrame, mButtonReset.In(TopLeft), mButtonExit.In(TopRight));
    }
}

/// <summary>Buttons over a story, to restart it and to leave it.</summary>
public sealed partial class SmallGameWindow : WindowBase
{
    const float FrameWidth = 8;

    protected override void OnCreated()
    {
        mAc_ESC = OnExit;
        mButtonExit.Clicked += OnExit;
        mButtonReset.OnTap(static () =>
        {
            if (!IsWon) SmallGameRunningManager.Instance?.RestartSmallGame();
        });
    }

    /// <summary>
    /// True for a won story. It can't be left or restarted, so that the player doesn't miss the result and the offer to double the coins.
    /// </summary>
    static bool IsWon => SmallGameRunningManager.Instance?.Story is { Won: true };

    protected override void PopIn() { }

    protected override void OnUpdate() => mUI.Pad = DisplayEdges.Now + new Edges(FrameWidth);

    static void OnExit()
    {
        PlayClick();
        if (IsWon) return;
        if (LoadingWindow.mIsLoading) Log.InEditor("仅编辑器，正在显示 loading 中断");
        else LevelManager.Instance.SwitchScene(SceneId.level_SmallGame, SceneId.level_Main);
    }
}

namespace Cubegrove.Game.Editor;

/// <summary>Saved setting that shows the frame rate to developers.</summary>
public sealed class FpsDisplaySwitch
{
    readonly Saved<bool> isShown = new("zvq_KeyShowFps_FPSManager");

    public static FpsDisplaySwitch Instance => RunningGame.Get<FpsDisplaySwitch>();

    public bool IsShown => isShown;

    public void Toggle()
    {
        isShown.Value = !isShown;
        if (isShown) ShowIfWanted(); else PanelHelper.HidePanel<FPSWindow>();
    }

    /// <summary>Shows the frame rate if the setting is on. Called at the beginning of every scene.</summary>
    public static void ShowIfWanted()
    {
        if (Instance.IsShown) PanelHelper.ShowPanel<FPSWindow>();
    }
}

/// <summary>Shows the frame rate of the last second in a corner. Taps pass through it.</summary>
public sealed class FPSWindow : WindowBase
{
    readonly Text mTextFPS = Label(Violet);
    int frames;
    float elapsed;

    public FPSWindow()
    {
        (FixedOrder, mAc_ESC) = (TopOrder, null);
        FillStage(new Node { Wide = true, Tall = true, Pad = new(10) }.With(mTextFPS.In(BottomLeft)));
    }

    protected override void PopIn() { }

    protected override void OnShown() => Every(0, Count);

    void Count()
    {
        frames++;
        elapsed += Clock.Passed;
        if (elapsed <= 1) return;
        mTextFPS.Show(frames);
        (frames, elapsed) = (0, 0);
    }
}

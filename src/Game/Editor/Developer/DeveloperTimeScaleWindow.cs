namespace Cubegrove.Game.Editor;

/// <summary>Lets designers change the speed of the game's time. The back key opens it.</summary>
public sealed class DeveloperTimeScaleWindow : ToolWindow
{
    static readonly double[] Scales = [.1, .25, .5, 1, 2, 5];

    readonly ToolButton[] mButtons;

    public DeveloperTimeScaleWindow() : base("时间")
    {
        mButtons = [.. Scales.Select(scale => new ToolButton("ui/clock", $"×{scale}", () => Set(scale)))];
        Fill(Grid(3, mButtons));
    }

    protected override void OnShown() => Refresh();

    protected override void Refresh()
    {
        foreach (var (button, scale) in mButtons.Zip(Scales)) button.IsOn = RunningGame.Current.TimeScale == scale;
    }

    void Set(double scale)
    {
        RunningGame.Current.TimeScale = scale;
        Refresh();
    }
}

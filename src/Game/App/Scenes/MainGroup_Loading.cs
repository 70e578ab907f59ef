namespace Cubegrove.Game.App;

/// <summary>Turning icon on the home screen during requests to a server. Disappears after three seconds without an answer.</summary>
public sealed class MainGroup_Loading : Node
{
    const double Longest = 3;

    readonly Picture mGroup = Loading();
    double shownAt;

    public MainGroup_Loading()
    {
        mGroup.Active = false;
        Add(mGroup);
    }

    public static MainGroup_Loading? Instance => RunningGame.Find<MainGroup_Loading>();

    /// <summary>Shows the icon until the request is answered.</summary>
    public static void Await(Action<Action<bool>> request, Action<bool>? then = null)
    {
        Instance?.Show();
        request(isDone =>
        {
            Instance?.Hide();
            then?.Invoke(isDone);
        });
    }

    public void Show()
    {
        (mGroup.Active, shownAt) = (true, Clock.Time);
        Log.InEditor("显示 loading");
    }

    public void Hide()
    {
        mGroup.Active = false;
        Log.InEditor("隐藏 loading");
    }

    protected override void OnShown() => Every(1, Watchdog);

    void Watchdog()
    {
        if (Clock.Time - shownAt > Longest) mGroup.Active = false;
    }
}

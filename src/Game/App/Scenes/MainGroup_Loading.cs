namespace Cubegrove.Game.App;

/// <summary>Turns while the home screen waits for a server, but never for long: no answer may come.</summary>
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

    /// <summary>Turns until the request is answered.</summary>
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

namespace Cubegrove.Game.App;

/// <summary>Turning icon on the home screen while a server is asked. It disappears after three seconds even without an answer.</summary>
public sealed class MainGroup_Loading : Node
{
    const double MaxSeconds = 3;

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

    protected override void OnShown() => Every(1, HideIfTooLong);

    void HideIfTooLong()
    {
        if (Clock.Time - shownAt > MaxSeconds) mGroup.Active = false;
    }
}

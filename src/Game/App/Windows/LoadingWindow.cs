namespace Cubegrove.Game.App;

/// <summary>Covers the change from one scene to the next.</summary>
public sealed class LoadingWindow : CoverWindow
{
    public static LoadingWindow? Instance => RunningGame.Find<LoadingWindow>();

    /// <summary>Some windows of the new scene wait for the end of this.</summary>
    public static bool mIsLoading => Instance is { Active: true };

    public void Hide()
    {
        Lift();
        After(WayOut, () => Active = false);
    }
}

/// <summary>A scene of its own, since it stands between two others. It opens no windows.</summary>
sealed class LoadingScene : Node
{
    public LoadingScene()
    {
        (Wide, Tall) = (true, true);
        Add(new LoadingWindow());
    }
}

namespace Cubegrove.Game.App;

/// <summary>Loading screen between two scenes.</summary>
public sealed class LoadingWindow : CoverWindow
{
    public static LoadingWindow? Instance => RunningGame.Find<LoadingWindow>();

    /// <summary>True while the loading screen is visible. Some windows of the new scene wait until it is gone.</summary>
    public static bool mIsLoading => Instance is { Active: true };

    public void Hide()
    {
        Lift();
        After(FadeOutSeconds, () => Active = false);
    }
}

/// <summary>Scene that only contains the loading screen, because it is open between two other scenes. Can't open windows.</summary>
sealed class LoadingScene : Node
{
    public LoadingScene()
    {
        (Wide, Tall) = (true, true);
        Add(new LoadingWindow());
    }
}

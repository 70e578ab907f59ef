namespace Cubegrove.Game.App;

/// <summary>Loading screen between two scenes.</summary>
public sealed class LoadingWindow : CoverWindow
{
    public static LoadingWindow? Instance => RunningGame.Find<LoadingWindow>();

    /// <summary>True while the loading screen is visible. Some windows of the new scene wait until it is gone.</summary>
    public static bool mIsLoading => Instance is { Active: true };

    public void Hide()
    {
        FadeOut();
        After(FadeOutSeconds, () => Active = false);
    }
}

/// <summary>Scene that is open while one scene is replaced by another. Contains only the loading screen and can't open windows.</summary>
sealed class LoadingScene : Node
{
    public LoadingScene()
    {
        (Wide, Tall) = (true, true);
        Add(new LoadingWindow());
    }
}

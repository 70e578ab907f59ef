namespace Cubegrove.Game.App;

/// <summary>First scene: shows a picture for one step, so that something is visible before the game starts to load.</summary>
public sealed class InitLoaded : GameScene
{
    public InitLoaded() => Fill(new Splash());

    protected override void OnStarted() => Run(LoadNextScene());

    static IEnumerator<Wait> LoadNextScene()
    {
        yield return Wait.Frame;
        RunningGame.Current.Scenes.Open((int)SceneId.level_Init);
    }
}

namespace Cubegrove.Game.App;

/// <summary>The very first picture: it stands for one step, so that something is seen before the game starts to work.</summary>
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

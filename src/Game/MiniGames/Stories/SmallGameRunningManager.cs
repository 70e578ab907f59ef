using Cubegrove.Game.Board;
namespace Cubegrove.Game.MiniGames;

/// <summary>The world in which a story takes place. Starts and restarts the story of the current small game.</summary>
public sealed class SmallGameRunningManager : World
{
    /// <summary>Seconds for which the camera first shows the end of the road, and seconds for its movement to the start.</summary>
    const float Delay = 1, MoveDuration = 1;

    /// <summary>Creates the stories. The index is the id of the small game.</summary>
    static readonly Func<Story>[] Stories = [static () => new StoneStory(), static () => new FireStory(), static () => new WolfStory()];

    readonly Backdrop background;

    public SmallGameRunningManager(Backdrop background) : base(pixelSize: 1 / 150f)
    {
        (this.background, BlocksTaps) = (background, true);
        Camera.Attach(new CameraViewPort());
        Attach(new StickInput());
    }

    public static SmallGameRunningManager? Instance => RunningGame.Find<SmallGameRunningManager>();

    public Story? Story { get; private set; }

    protected override void OnStarted()
    {
        GamePlay.mLevelInfo = null;
        PanelHelper.ShowPanel<SmallGameWindow>();
        RestartSmallGame();
    }

    public void RestartSmallGame()
    {
        AudioManager.Instance.PlayMusic("small_game_bgm", loop: true);
        if (SmallGameManager.Instance.Current is { } game && Stories.ElementAtOrDefault(game.Id) is { } create) StartStory(create());
    }

    /// <summary>Starts a story, and removes the previous one.</summary>
    public void StartStory(Story story)
    {
        Story?.Destroy();
        Add(Story = story);
        Camera.KillTweens();
        (background.Image, (Camera.Position, var then)) = (story.Background, story.CameraPositions);
        Camera.MoveTo(then, MoveDuration).Delay(Delay).Ease(Ease.Linear).Then(() => story.IsIntroRunning = false);
    }
}

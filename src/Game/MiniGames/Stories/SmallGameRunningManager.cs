using Cubegrove.Game.Board;
namespace Cubegrove.Game.MiniGames;

/// <summary>Runs the stories of the small games. The player can restart a story at any time.</summary>
public sealed class SmallGameRunningManager : World
{
    /// <summary>Seconds for which the camera shows the destination, and seconds for its move to the beginning.</summary>
    const float Delay = 1, MoveDuration = 1;

    /// <summary>Creates the stories. The index is the id of the small game.</summary>
    static readonly Func<Story>[] Stories = [static () => new StoneStory(), static () => new FireStory(), static () => new WolfStory()];

    readonly Backdrop background;

    public SmallGameRunningManager(Backdrop background) : base(pixel: 1 / 150f)
    {
        (this.background, BlocksTaps) = (background, true);
        Camera.Attach(new CameraViewPort());
        Attach(new StickFingers());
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

    /// <summary>Starts a story and removes the last one.</summary>
    public void StartStory(Story story)
    {
        Story?.Destroy();
        Add(Story = story);
        Camera.KillTweens();
        (background.Image, (Camera.Position, var then)) = (story.Country, story.Sights);
        Camera.MoveTo(then, MoveDuration).Delay(Delay).Ease(Ease.Linear).Then(() => story.IsIntroRunning = false);
    }
}

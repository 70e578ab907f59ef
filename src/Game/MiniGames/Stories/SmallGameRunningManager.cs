using Cubegrove.Game.Board;
namespace Cubegrove.Game.MiniGames;

/// <summary>Tells the story that is played, as often as the player likes.</summary>
public sealed class SmallGameRunningManager : World
{
    /// <summary>A second to look at the end of the way, and one to come to its beginning.</summary>
    const float Delay = 1, MoveDuration = 1;

    /// <summary>The stories, by the number of their small game.</summary>
    static readonly Func<Story>[] Stories = [static () => new StoneStory(), static () => new FireStory(), static () => new WolfStory()];

    readonly Backdrop country;

    public SmallGameRunningManager(Backdrop country) : base(pixel: 1 / 150f)
    {
        (this.country, TakesTaps) = (country, true);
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
        if (SmallGameManager.Instance.Current is { } game && Stories.ElementAtOrDefault(game.Id) is { } begin) Tell(begin());
    }

    /// <summary>In place of the one before.</summary>
    public void Tell(Story story)
    {
        Story?.Destroy();
        Add(Story = story);
        Camera.KillTweens();
        (country.Image, (Camera.Position, var then)) = (story.Country, story.Sights);
        Camera.MoveTo(then, MoveDuration).Delay(Delay).Ease(Ease.Linear).Then(() => story.IsLookingRound = false);
    }
}

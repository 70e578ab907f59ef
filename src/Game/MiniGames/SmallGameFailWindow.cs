using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.MiniGames;

partial class SmallGameFailWindow
{
    readonly Node mRetryGroup;
    readonly TextButton mButtonAds = Button(Orange, icon: "ui/video", size: Large), mButtonRetry = Button(Green, "TryAgain", size: Large);
    readonly Link mButtonQuit = Link("Quit", Violet);
    readonly Actor mFriend = new("pip", width: 300, height: 290, larger: 2);

    public SmallGameFailWindow() : base("LevelFailed") => FillFree(mFriend, mRetryGroup = Choice(mButtonAds, mButtonRetry), mButtonQuit);
}

/// <summary>Shown when a small game is lost. In levels with a time limit, watching a video gives more time, once in each attempt.</summary>
public sealed partial class SmallGameFailWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.mini_game_15s, "tryagain")
    {
        Offered = "2_minigame_relive_button_imp",
        Tapped = "2_minigame_relive_ad_click",
        Watched = "2_minigame_relive_ad_imp",
    };

    static TimeLimitedLevelGamingWindow? Display => TimeLimitedLevelGamingWindow.Instance;

    protected override void OnCreated()
    {
        (mButtonClose.Active, mAc_ESC) = (false, OnQuit);
        mButtonAds.Caption.Show($"+{TimeLimitedLevelGamingWindow.MoreSeconds}s");
        Attach(video).Rewarded += () => ContinueGame(revived: true);
        mButtonAds.OnTap(video.Watch);
        mButtonRetry.OnTap(() =>
        {
            if (SmallGameRunningManager.Instance is { } stories)
            {
                Active = false;
                stories.RestartSmallGame();
                return;
            }
            LevelExits.StartInPlace();
            ContinueGame(revived: false);
        });
        mButtonQuit.Clicked += OnQuit;
        mFriend.Figure.Play("fail2", loops: true);
    }

    protected override void OnShown()
    {
        GameUtils.Reveal(mFriend, mRetryGroup, mButtonQuit);
        video.Offer(mButtonAds, Display is { WasRevived: false });
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlaySound("game_lose");
        AnalyticsSdkBridge.TrackEvent("mimigame_fail", new() { ["level_id"] = PlayerFacts.CurrentLevelIndex });
    }

    void ContinueGame(bool revived)
    {
        AudioManager.Instance.PlayMusic("music_gaming_time_limit", loop: true);
        Display?.RestartCountdown(revived);
        Close();
    }

    static void OnQuit()
    {
        PlayClick();
        SmallGameManager.Instance.ToMap();
    }
}

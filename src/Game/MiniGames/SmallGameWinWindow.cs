using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.MiniGames;

partial class SmallGameWinWindow
{
    readonly Node mYouWinGroup, mGoldGroup, mGetGroup;
    readonly Text mTextPrizeNum = Golden(Huge);
    readonly TextButton mButtonAds = Button(Orange, "Double", "ui/video", Large), mButtonGet = Button(Green, "Get", size: Large);
    readonly Actor mFriend = new("pip", width: 300, height: 290, larger: 2);
    readonly Space mOverlay = Overlay();

    public SmallGameWinWindow() : base("LevelCompleted")
    {
        FillFree(
            mYouWinGroup = Column(mFriend, Label(Violet, "YouDoIt", Huge)),
            mGoldGroup = Row(Picture("ui/coin", Huge), mTextPrizeNum),
            mGetGroup = Choice(mButtonAds, mButtonGet));
        Add(mOverlay);
    }
}

/// <summary>
/// Shown when a small game is won. The player already has the coins, and can double them by watching a video.
/// </summary>
public sealed partial class SmallGameWinWindow : WindowBase
{
    readonly VideoOffer video = new(VideoPlacement.mini_game_double, "tryagain")
    {
        Offered = "2_minigame_button_imp", Tapped = "2_minigame_ad_click", Watched = "2_minigame_ad_imp",
    };

    protected override void OnCreated()
    {
        (mButtonClose.Active, mAc_ESC) = (false, static () => { });
        Attach(video).Rewarded += OnVideoRewarded;
        mButtonAds.OnTap(video.Watch);
        mButtonGet.OnTap(OnGet);
        mFriend.Figure.Play("cheer", loops: true);
    }

    protected override void OnHidden() => mOverlay.Clear();

    protected override void OnShown()
    {
        mTextPrizeNum.Show(SmallGameEntry.Coins);
        GameUtils.Reveal(mYouWinGroup, mGoldGroup, mGetGroup);
        mOverlay.Burst("confetti", new(0, Screen.SmallestStage.Y / 2), seconds: 5);
        mGoldGroup.Active = SmallGameManager.Instance.HasPaid;
        video.Offer(mButtonAds, mGoldGroup.Active);
        AudioManager.Instance.StopMusic();
        AudioManager.Instance.PlaySound("game_win");
        AnalyticsSdkBridge.TrackEvent("mimigame_success", new() { ["level_id"] = PlayerFacts.CurrentLevelIndex });
    }

    void OnVideoRewarded()
    {
        mButtonAds.Active = false;
        PlayerDataManager.Instance.Grant(Goods.Of(coins: SmallGameEntry.Coins), ItemChangeReason.ad_minigame, CoinGainSource.ad_minigame);
        const float coins = SmallGameEntry.Coins;
        Tween.To(mTextPrizeNum, 1, float.Lerp, static () => coins, count => mTextPrizeNum.Show((int)count), 2 * coins);
        AudioManager.Instance.PlaySound("sound_gold_collect");
    }

    /// <summary>
    /// Leaves the game, usually for the map. If the player has started the first small game right after a level, the next level follows
    /// instead, unless the player has no life for it.
    /// </summary>
    void OnGet()
    {
        var games = SmallGameManager.Instance;
        var next = PlayerDataManager.Instance.HasLife ? ProgressManager.Instance.GetMadeLevel(PlayerFacts.CurrentLevelIndex) : null;
        if (games.Current is not { Id: 0 } first || next == null || !WasStartedAfterLevel(first, next))
        {
            games.ToMap();
            return;
        }
        Close();
        GamePlay.mLevelInfo = next;
        GamePlay.mGameStatus.PutAvatarAt(next.index);
        StartBoosters.Set(BoosterSlots.Free);
        if (first.Scene == SceneId.level_GamePlay) LevelExits.StartInPlace();
        else LevelManager.Instance.SwitchScene(first.Scene, SceneId.level_GamePlay);
    }

    static bool WasStartedAfterLevel(SmallGameEntry game, LevelInfo next) =>
        game.Scene == SceneId.level_GamePlay ? next.index == game.UnlockLevel : LevelManager.Instance.sourceScene == SceneId.level_GamePlay;
}

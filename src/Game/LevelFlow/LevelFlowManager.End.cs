using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Ends a level: records the win or loss, and opens the windows that follow.</summary>
partial class LevelFlowManager
{
    /// <summary>Windows that may be open during a level and are closed at its end.</summary>
    static readonly string[] LevelWindows =
    [
        nameof(GamePauseWindow), nameof(QuitConfirmWindow), nameof(BuyLiveWindow),
        nameof(BuyPropWindow), nameof(ShopWindow), nameof(ReplayWindow),
    ];

    static void CloseLevelWindows()
    {
        foreach (var window in LevelWindows) PanelHelper.HidePanel(window);
        CloseGuides();
    }

    // ---- lost

    /// <summary>
    /// Offers more moves. If the player declines the offer, the board calls this method again, and then the level is lost. A gold level
    /// is won when its moves are used up.
    /// </summary>
    public void OnMovesUsedUp()
    {
        if (GamePlay.IsGoldLevel)
        {
            PanelHelper.ShowPanel<GoldLevelVictoryWindow>();
            return;
        }
        if (Status.movesOfferDeclined)
        {
            RecordLoss();
            OfferCoinVideo(static () => LevelExits.ShowLavaFirst(OpenFailWindow));
        }
        else
        {
            Status.reliveCount++;
            PanelHelper.ShowPanel<MovesUseOutWindow>();
        }
        CloseLevelWindows();
        React(CharacterReaction.sad);
    }

    public void OnTimeBombExploded()
    {
        RecordLoss();
        LevelExits.ShowLavaFirst(OpenFailWindow);
        CloseLevelWindows();
        React(CharacterReaction.sad);
    }

    static void OpenFailWindow() => PanelHelper.ShowPanel<FailWindow>();

    /// <summary>
    /// Takes the life and marks the level as ended in the same step. If the program ended in between, the next start would take a second
    /// life.
    /// </summary>
    static void RecordLoss()
    {
        Status.failStreak++;
        PlayerDataManager.Instance.LoseLevel();
        if (GamePlay.mLevelInfo is not { } level) return;
        if (level.IsOfEvent) IEventWithLevels.Of(level)?.OnLevelLost(level.index);
        else if (!LevelFilePaths.IsEditorMode) ProgressManager.Instance.AddFailCount(level);      // designers choose the variant themselves
    }

    // ---- won

    /// <summary>
    /// Opens the window that turns the remaining moves into rockets. The windows for the win follow. In a timed level, the player has to
    /// stop the clock first.
    /// </summary>
    public void OnGoalsMet()
    {
        RecordWin();
        CloseLevelWindows();
        if (GamePlay.IsTimed)
        {
            TimeLimitedLevelGamingWindow.Instance?.ShowStopHint();
            return;
        }
        PanelHelper.ShowPanel<EndRocketWindow>(window => window.SetOnClosed(OpenWinFlow), OpenWinFlow);
        React(CharacterReaction.victory);
    }

    static void RecordWin()
    {
        Status.failStreak = 0;
        Status.playSeconds = (int)(Clock.Time - Status.startTime);
        PlayerDataManager.Instance.SetPlayerInLevel(false);
        if (GamePlay.mLevelInfo is not { } level) return;
        if (level.CountsForEvents) Managers.Notify<IBoardListener>(static manager => manager.OnGoalsMet());
        if (!level.IsOfMainGame) return;
        if (level.kind == LevelKind.normal) PendingWin.Instance.Save(level);
        PassTimeManager.Instance.RecordPassTime(level.index, Status.playSeconds);
    }

    static void OpenWinFlow() => OfferCoinVideo(OpenVictoryWindow);

    /// <summary>
    /// Opens the victory window. If the level has brought new stars, an offer of extra stars sometimes opens first, but not if it did after
    /// the last win.
    /// </summary>
    static void OpenVictoryWindow()
    {
        var offers = !Status.starBonusShownLast
            && Dice.Game.Below(100) < 30
            && ProgressManager.Instance.currentLevelIndex > 29
            && NoviceStarCompetitionManager.Instance.IsValid
            && LevelRewards.StarsForContests > 0;
        Status.starBonusShownLast = offers;
        if (offers) PanelHelper.ShowPanel<NoviceStarMoreStarWindow>(window => window.SetOnClosed(Open), Open);
        else Open();

        static void Open() => PanelHelper.ShowPanel<VictoryWindow>();
    }

    // ---- after a win or a loss

    /// <summary>
    /// Offers coins for watching a video, and then calls <paramref name="next"/>. The offer is only made to players who have never paid,
    /// and only if a gift box appeared in the level and is still unopened.
    /// </summary>
    static void OfferCoinVideo(Action next)
    {
        if (!CanOfferCoinVideo())
        {
            next();
            return;
        }
        PlaySessionClock.Instance.Mark();
        PanelHelper.ShowPanel<FreeCoinsPointerWindow>(window => window.SetOnClosed(next), next);
    }

    static bool CanOfferCoinVideo() =>
        GameWindow.Instance is { ShowsGift: true } && AdsPlayManager.Instance.CanPlayAd(VideoPlacement.coin_in_game)
        && NativeSdkBridge.IsVideoReady("gameover") && PlayerDataManager.Instance.IsNonPayer();
}

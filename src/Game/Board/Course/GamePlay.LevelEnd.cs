using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Board;

/// <summary>Opens the windows at the end of a level, and reports wins and losses to the managers that count them.</summary>
partial class GamePlay
{
    /// <summary>Windows that may be open during a level and are closed at its end.</summary>
    static readonly string[] LevelWindows =
    [
        nameof(GamePauseWindow), nameof(QuitConfirmWindow), nameof(BuyLiveWindow),
        nameof(BuyPropWindow), nameof(ShopWindow), nameof(ReplayWindow),
    ];

    /// <summary>
    /// Offers more moves when none are left. If the player refuses, the level is lost the next time that the board has settled.
    /// </summary>
    void OnMovesUsedUp()
    {
        if (status.movesUsed < status.movesLimit || status.endWindowShown || ItemsFly || RocketBoxLaunches || PowerFlies) return;
        status.endWindowShown = true;
        if (IsGoldLevel)
        {
            PanelHelper.ShowPanel<GoldLevelVictoryWindow>();
            return;
        }
        if (status.movesOfferDeclined) LoseByMoves();
        else
        {
            status.reliveCount++;
            PanelHelper.ShowPanel<MovesUseOutWindow>();
        }
        CloseLevelWindows();
        React(CharacterReaction.sad);
    }

    void LoseByMoves()
    {
        NotifyLevelFailed();
        OfferCoinVideo(FinalFail);
    }

    static void FinalFail() => LevelExits.After(OpenFailWindow);

    static void OpenFailWindow() => PanelHelper.ShowPanel<FailWindow>();

    // ---- won

    /// <summary>Opens the window that turns the remaining moves into rockets, and then the windows for the win.</summary>
    void OpenEndRocketWindow() => PanelHelper.ShowPanel<EndRocketWindow>(window => window.SetOnClosed(OpenWinFlow), OpenWinFlow);

    void OpenWinFlow() => OfferCoinVideo(OpenVictoryWindow);

    /// <summary>Opens the victory window. Sometimes an offer of extra stars opens before it, but never in two wins in a row.</summary>
    void OpenVictoryWindow()
    {
        var offers = !status.starBonusShownLast
            && Dice.Game.Below(100) < 30
            && ProgressManager.Instance.currentLevelIndex > 29
            && NoviceStarCompetitionManager.Instance.IsValid;
        status.starBonusShownLast = offers;
        if (offers) PanelHelper.ShowPanel<NoviceStarMoreStarWindow>(window => window.SetOnClosed(Open), Open);
        else Open();

        static void Open() => PanelHelper.ShowPanel<VictoryWindow>();
    }

    /// <summary>Offers coins for watching a video to players who have never paid, and then calls <paramref name="next"/>.</summary>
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
        Display is { ShowsGift: true } && AdsPlayManager.Instance.CanPlayAd(VideoPlacement.coin_in_game)
        && NativeSdkBridge.IsVideoReady("gameover") && PlayerDataManager.Instance.IsNonPayer();

    static bool CanOfferGiftVideo() =>
        AdsPlayManager.Instance.CanPlayAd(VideoPlacement.gift_box_game) && NativeSdkBridge.IsVideoReady("gameinggift");

    static void CloseLevelWindows()
    {
        foreach (var window in LevelWindows) PanelHelper.HidePanel(window);
        EndGuides();
    }

    // ---- reporting

    void NotifyLevelWon()
    {
        status.failStreak = 0;
        status.playSeconds = (int)(Clock.Time - status.startTime);
        PlayerDataManager.Instance.SetPlayerInLevel(false);
        if (IsCurrentLevel || mLevelInfo is { isClearanceCopy: true })
            Managers.Tell<IHearsBoard>(static manager => manager.OnGoalsMet());
        if (mLevelInfo is not { IsOfEvent: false } level) return;
        if (level.kind == LevelKind.normal) UncountedWin.Instance.Keep(level);
        PassTimeManager.Instance.RecordPassTime(level.index, status.playSeconds);
    }

    /// <summary>Records a loss completely in one step, so that closing the program afterwards doesn't count as a second loss.</summary>
    void NotifyLevelFailed()
    {
        status.failStreak++;
        PlayerDataManager.Instance.LoseLevel();
        if (mLevelInfo is { IsOfEvent: true } level) IKeepsLevelStars.Of(level)?.OnLevelLost(level.index);
        else if (mLevelInfo != null) ProgressManager.Instance.AddFailCount(mLevelInfo.index);
    }
}

using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Rewards;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Board;

/// <summary>Hands a level that is won or lost over to the windows, and tells everybody who counts wins and losses.</summary>
partial class GamePlay
{
    static readonly string[] LevelWindows =
        [nameof(GamePauseWindow), nameof(QuitConfirmWindow), nameof(BuyLiveWindow), nameof(BuyPropWindow), nameof(ShopWindow), nameof(ReplayWindow)];

    /// <summary>First the player is offered more moves. Who refuses has lost, the next time the board rests.</summary>
    void OnMovesUsedUp()
    {
        if (status.movesUsed < status.movesLimit || ItemsFly || RocketBoxLaunches || PowerFlies || status.endWindowShown) return;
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

    /// <summary>The moves that are left become rockets first.</summary>
    void OpenEndRocketWindow() => PanelHelper.ShowPanel<EndRocketWindow>(window => window.SetOnClosed(OpenWinFlow), OpenWinFlow);

    void OpenWinFlow() => OfferCoinVideo(OpenVictoryWindow);

    /// <summary>Now and then more stars are offered before, but never twice in a row.</summary>
    void OpenVictoryWindow()
    {
        var offers = !status.starBonusShownLast && Dice.Game.Below(100) < 30 && ProgressManager.Instance.currentLevelIndex > 29
            && NoviceStarCompetitionManager.Instance.IsValid;
        status.starBonusShownLast = offers;
        if (offers) PanelHelper.ShowPanel<NoviceStarMoreStarWindow>(window => window.SetOnClosed(Open), Open);
        else Open();

        static void Open() => PanelHelper.ShowPanel<VictoryWindow>();
    }

    /// <summary>A video for coins, for those who have never paid; then the way goes on.</summary>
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

    static bool CanOfferGiftVideo() => AdsPlayManager.Instance.CanPlayAd(VideoPlacement.gift_box_game) && NativeSdkBridge.IsVideoReady("gameinggift");

    static void CloseLevelWindows()
    {
        foreach (var window in LevelWindows) PanelHelper.HidePanel(window);
        EndGuides();
    }

    // ---- telling

    void NotifyLevelWon()
    {
        status.failStreak = 0;
        status.playSeconds = (int)(Clock.Time - status.startTime);
        PlayerDataManager.Instance.SetPlayerInLevel(false);
        if (IsCurrentLevel || mLevelInfo is { isClearanceCopy: true }) Managers.Tell<IHearsBoard>(static manager => manager.OnGoalsMet());
        if (mLevelInfo is not { IsOfEvent: false } level) return;
        if (level.kind == LevelKind.normal) UncountedWin.Instance.Keep(level);
        PassTimeManager.Instance.RecordPassTime(level.index, status.playSeconds);
    }

    /// <summary>All that a loss changes, in one step: whoever ends the program now has not lost twice.</summary>
    void NotifyLevelFailed()
    {
        status.failStreak++;
        PlayerDataManager.Instance.LoseLevel();
        if (mLevelInfo is { IsOfEvent: true } level) IKeepsLevelStars.Of(level)?.OnLevelLost(level.index);
        else if (mLevelInfo != null) ProgressManager.Instance.AddFailCount(mLevelInfo.index);
    }
}

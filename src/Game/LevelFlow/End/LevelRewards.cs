using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Grants everything that a won level brings. All of it is granted in one frame, so that it is saved completely or not at all. Windows
/// only show the result.
/// </summary>
static class LevelRewards
{
    /// <summary>Number of levels between two questions for a rating of the game.</summary>
    const int LevelsUntilNextRating = 10;

    static GameStatus Status => GamePlay.mGameStatus;
    static ProgressManager Progress => ProgressManager.Instance;

    /// <summary>Returns the coins for the first win of a hard level.</summary>
    public static int CoinsFor(LevelDifficulty difficulty) => difficulty switch
    {
        LevelDifficulty.hard => 10,
        LevelDifficulty.veryHard => 15,
        _ => 0,
    };

    /// <summary>Returns the number of tokens that each event gets for a won level.</summary>
    public static int TokensFor(LevelDifficulty difficulty) => (2 * (int)difficulty + 1) * (DoublePrizeManager.Instance.IsRunning ? 2 : 1);

    /// <summary>Returns the stars for the score. A won level always has at least one.</summary>
    public static int StarsOf(GameStatus status)
    {
        var ratio = (float)status.score / Math.Max(1, status.targetScore);
        return Math.Max(1, GameUtils.StarsFromRatio(ratio));
    }

    /// <summary>Returns how many of a win's stars are new: those of earlier wins of the same level don't count again.</summary>
    static int NewStarsOf(LevelInfo level, int stars) => Math.Max(0, stars - (Progress.GetLevelInfo(level.index)?.stars ?? 0));

    /// <summary>
    /// Number of stars that the won level will bring in contests. Only levels of the map bring any. Must be read before the level's rewards
    /// are granted.
    /// </summary>
    public static int StarsForContests =>
        GamePlay.mLevelInfo is { kind: LevelKind.normal } level ? NewStarsOf(level, StarsOf(Status)) : 0;

    /// <param name="Coins">Coins for a hard level, or 0.</param>
    /// <param name="UnlocksGame">True if the win has unlocked a small game.</param>
    /// <param name="AsksForRating">True if the player should be asked for a rating.</param>
    public readonly record struct Result(int Stars, int Coins, bool UnlocksGame, bool AsksForRating);

    public static Result Grant(LevelInfo level)
    {
        PendingWin.Instance.Clear();
        var stars = StarsOf(Status);
        var coins = level.kind == LevelKind.normal && level.index == Progress.currentLevelIndex ? CoinsFor(level.difficulty) : 0;
        GrantCoins(coins, isForVideo: false);

        if (level.IsOfEvent)
        {
            IEventWithLevels.Of(level)?.OnLevelWon(level.index, stars);
            return new(stars, coins, false, false);
        }

        var before = Progress.currentLevelIndex;
        RecordLevel(level, stars);
        var after = Progress.currentLevelIndex;
        if (after > before || level.isClearanceCopy)
        {
            foreach (var receiver in Managers.All<ITokenReceiver>().OrderBy(static receiver => receiver.Token))
                receiver.AddTokens(Status.TokensWon(receiver.Token));
            (Status.mapShownLevel, Status.mapTargetLevel) = (before, after);
            var inventory = PlayerDataManager.Instance.inventory;
            NativeSdkBridge.SaveCloudUserProgress(after, inventory.collectStarNum, Progress.GetTotalStars());
            Managers.Notify<ILevelWonListener>(manager => manager.OnLevelWon(stars));
        }
        NativeSdkBridge.SetLevel(after + 1);
        NativeSdkBridge.LogLevelUp(level.index + 1, 1);

        var unlocks = Managers.Ask<ISmallGamesUnlocker>(manager => manager.UnlockByLevel(after)) && after > before;
        return new(stars, coins, unlocks, after > before && !unlocks && IsTimeForRating(after, stars));
    }

    /// <summary>Grants the coins of a hard or a gold level.</summary>
    /// <param name="isForVideo">True if the player gets the same coins once more, for a video. Changes only the reported reason.</param>
    public static void GrantCoins(int coins, bool isForVideo)
    {
        if (coins == 0) return;
        var reason = isForVideo ? ItemChangeReason.ad_bounslevel : ItemChangeReason.bonusLevel;
        var source = isForVideo ? CoinGainSource.ad_bounslevel : CoinGainSource.bonusLevel;
        PlayerDataManager.Instance.Grant(new() { gold = coins }, reason, source);
    }

    static void RecordLevel(LevelInfo level, int stars)
    {
        var gain = NewStarsOf(level, stars);
        Managers.Notify<IStarListener>(manager => manager.OnStarsWon(gain));

        Progress.UpdateLevelStars(level.index, stars);
        Progress.UpdateLevelScore(level.index, Status.score);
        Progress.SetSurplusMovesOnce(level.index, Status.movesLeftAtWin);
        Progress.UploadLevelStars(level.index);
        var firstStarLevel = GameConfigTypeManager.Instance.GetAbLevelSettings().StarCollectionLevel;
        if (Progress.currentLevelIndex >= firstStarLevel) PlayerDataManager.Instance.AddCollectStars(gain);
        StepStatisticsManager.Instance.RecordLevelPass(level.index, Status.score, Status.movesLeftAtWin, Status.playSeconds);
    }

    /// <summary>
    /// Counts the tokens that the level brings to each running event. Called when its goals are met, because an event or the time in which
    /// tokens count twice can end before the rewards are granted.
    /// </summary>
    public static void CountTokens(LevelInfo level)
    {
        foreach (var token in Enum.GetValues<LevelToken>()) Status.TokensWon(token) = 0;
        if (!level.CountsForEvents) return;
        foreach (var receiver in Managers.All<ITokenReceiver>())
            if (receiver.IsOpen) Status.TokensWon(receiver.Token) = receiver.CountsLevels ? 1 : TokensFor(level.difficulty);
    }

    /// <summary>
    /// Returns true if the player should now be asked for a rating. The question is only asked after a win with three stars and without a
    /// video. After any other win, it is postponed by one level.
    /// </summary>
    static bool IsTimeForRating(int level, int stars)
    {
        var inventory = PlayerDataManager.Instance.inventory;
        if (inventory.hasRate || level < inventory.rateTipLevel) return false;
        var isFullSuccess = stars == 3 && !InsertScreenPlayManager.Instance.VideoWatched;
        inventory.rateTipLevel.Value = isFullSuccess ? level + LevelsUntilNextRating : inventory.rateTipLevel + 1;
        return isFullSuccess;
    }
}

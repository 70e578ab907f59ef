using Cubegrove.Game.Board;
using Cubegrove.Game.Events;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.LevelFlow;

/// <summary>
/// Everything that a won level changes outside of the board. It is written in one step, and so saved whole or not at all;
/// windows only show it.
/// </summary>
static class LevelRewards
{
    /// <summary>Beyond it the player is asked for a rating again.</summary>
    const int LevelsUntilNextRating = 10;

    static GameStatus Status => GamePlay.mGameStatus;
    static ProgressManager Progress => ProgressManager.Instance;

    /// <summary>For the first win of a hard level.</summary>
    public static int CoinsFor(LevelDifficulty difficulty) => difficulty switch
    {
        LevelDifficulty.hard => 10,
        LevelDifficulty.veryHard => 15,
        _ => 0,
    };

    /// <summary>How many tokens a level brings to each event.</summary>
    public static int TokensFor(LevelDifficulty difficulty) => (2 * (int)difficulty + 1) * (DoublePrizeManager.Instance.IsRunning ? 2 : 1);

    /// <summary>The stars of a won level: one at least.</summary>
    public static int StarsOf(GameStatus status) => Math.Max(1, GameUtils.StarsFromRatio((float)status.score / Math.Max(1, status.targetScore)));

    /// <param name="Coins">For a hard level.</param>
    /// <param name="UnlocksGame">A small game has opened.</param>
    /// <param name="AsksForRating">It is time to ask how the player likes the game.</param>
    public readonly record struct Result(int Stars, int Coins, bool UnlocksGame, bool AsksForRating);

    public static Result Grant(LevelInfo level)
    {
        UncountedWin.Instance.Forget();
        var stars = StarsOf(Status);
        var coins = level.kind == LevelKind.normal && level.index == Progress.currentLevelIndex ? CoinsFor(level.difficulty) : 0;
        GrantCoins(coins, doubled: false);

        if (level.IsOfEvent)
        {
            IKeepsLevelStars.Of(level)?.OnLevelWon(level.index, stars);
            return new(stars, coins, false, false);
        }

        var before = Progress.currentLevelIndex;
        RecordLevel(level, stars);
        var after = Progress.currentLevelIndex;
        if (after > before || level.isClearanceCopy)
        {
            HandOutTokens(level.difficulty);
            (Status.mapShownLevel, Status.mapTargetLevel) = (before, after);
            var inventory = PlayerDataManager.Instance.inventory;
            NativeSdkBridge.SaveCloudUserProgress(after, inventory.collectStarNum, Progress.GetTotalStars());
            Managers.Tell<IWinsWithLevel>(manager => manager.OnLevelWon(stars));
        }
        NativeSdkBridge.SetLevel(after + 1);
        NativeSdkBridge.LogLevelUp(level.index + 1, 1);

        var unlocks = Managers.Ask<IUnlocksGames>(manager => manager.UnlockByLevel(after));
        return new(stars, coins, unlocks, after > before && !unlocks && IsTimeForRating(after, stars));
    }

    /// <summary>The second time for a video.</summary>
    public static void GrantCoins(int coins, bool doubled)
    {
        if (coins == 0) return;
        var (reason, source) = doubled ? (ItemChangeReason.ad_bounslevel, CoinGainSource.ad_bounslevel) : (ItemChangeReason.bonusLevel, CoinGainSource.bonusLevel);
        PlayerDataManager.Instance.Grant(new() { gold = coins }, reason, source);
    }

    static void RecordLevel(LevelInfo level, int stars)
    {
        var gain = Math.Max(0, stars - (Progress.GetLevelInfo(level.index)?.stars ?? 0));
        Managers.Tell<ICollectsStars>(manager => manager.OnStarsWon(gain));

        Progress.UpdateLevelStars(level.index, stars);
        Progress.UpdateLevelScore(level.index, Status.score);
        Progress.SetSurplusMovesOnce(level.index, Status.movesLeftAtWin);
        Progress.UploadLevelStars(level.index);
        if (Progress.currentLevelIndex >= GameConfigTypeManager.Instance.GetAbLevelSettings().StarCollectionLevel) PlayerDataManager.Instance.AddCollectStars(gain);
        StepStatisticsManager.Instance.RecordLevelPass(level.index, Status.score, Status.movesLeftAtWin, Status.playSeconds);
    }

    /// <summary>All amounts are settled before the first event gets its own.</summary>
    static void HandOutTokens(LevelDifficulty difficulty)
    {
        var many = TokensFor(difficulty);
        var takers = Managers.All<ITakesTokens>().OrderBy(static taker => taker.Token)
            .Select(taker => (Taker: taker, Count: taker.IsOpen ? CountsSteps(taker.Token) ? 1 : many : 0)).ToArray();
        foreach (var token in Enum.GetValues<LevelToken>()) Status.TokensWon(token) = 0;
        foreach (var (taker, count) in takers)
        {
            Status.TokensWon(taker.Token) = count;
            taker.AddTokens(count);
        }
    }

    static bool CountsSteps(LevelToken token) => token is LevelToken.skyRace or LevelToken.spaceMission or LevelToken.winningStreak;

    /// <summary>After a full success that needed no video. Else one level later.</summary>
    static bool IsTimeForRating(int level, int stars)
    {
        var inventory = PlayerDataManager.Instance.inventory;
        if (inventory.hasRate || level < inventory.rateTipLevel) return false;
        var isGlad = stars == 3 && !InsertScreenPlayManager.Instance.VideoWatched;
        inventory.rateTipLevel.Value = isGlad ? level + LevelsUntilNextRating : inventory.rateTipLevel + 1;
        return isGlad;
    }
}

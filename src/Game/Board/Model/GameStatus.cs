using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>
/// How the level stands that is being played, and what the map, the result windows and the reports ask about it afterwards.
/// One for the whole game: a new level sets back what belongs to a level.
/// </summary>
public sealed class GameStatus
{
    public GameRunState runState;
    /// <summary>The booster that waits for a tap on the board.</summary>
    public InLevelBoosterKind selectedBooster;
    public EDir gravity = EDir.down;

    // what keeps the board still
    /// <summary>Effects that run. Never below 0, however often they let go.</summary>
    public int busyCount { get; set => field = Math.Max(0, value); }
    /// <summary>What still has to end before the level may end. Never below 0.</summary>
    public int settleHoldCount { get; set => field = Math.Max(0, value); }
    public int doubleColorBallEffects;
    /// <summary>No taps: a shuffle, a scroll, a merge or walking pieces. Whoever sets it lets it go.</summary>
    public bool inputLocked;
    /// <summary>Pieces on their way in a shuffle or a walk.</summary>
    public int movingPieces;

    // moves
    public int movesUsed, movesLimit, movesAtStart, movesLeftAtWin;
    /// <summary>The moves used when the once-per-move step last ran.</summary>
    public int movesHandled;
    /// <summary>Moves that the difficulty has added or taken.</summary>
    public int movesAdjustment;
    /// <summary>The moves used at the last shuffle: one in a move is enough.</summary>
    public int lastShuffleMove = -1;
    /// <summary>A virus went in this move, so none spreads.</summary>
    public bool virusDestroyedThisMove;

    // refill
    public int dropWeightTotal;
    /// <summary>The part of it that belongs to cubes.</summary>
    public int cubeDropWeightTotal;
    /// <summary>For so many moves the first entries of the drop table refill the board.</summary>
    public int warmUpMoves;
    /// <summary>The ways down, each from its top cell.</summary>
    public readonly List<List<GridPoint>> fallPaths = [];
    public readonly List<LevelCellData> reserveCells = [];
    /// <summary>Pieces that wait above the board, the lowest last: it drops in first.</summary>
    public readonly List<BoardPieceInfo> presetDrops = [];
    public int scrollCount;
    public float introScrollDuration;

    // score
    public int score, scoreAtLastMove;
    /// <summary>The score of three stars.</summary>
    public int targetScore = 1;

    // the end
    /// <summary>A window of the level's end was opened: nothing more opens.</summary>
    public bool endWindowShown;
    public bool goalsReached;
    /// <summary>The offer to play on was closed: next time the level is lost.</summary>
    public bool movesOfferDeclined;
    /// <summary>How often that offer opened.</summary>
    public int reliveCount;
    public bool relivedByVideo, relivedWithCoins;
    public bool timeBombExploded;
    /// <summary>The player has been given what the win brings.</summary>
    public bool isRewarded;

    // what the level holds
    public readonly List<EColorType> balloonColors = [];
    public int bearCount;
    public bool hasBalloonLaunchers;
    /// <summary>An easier file, for those who lost the level often.</summary>
    public bool isVariantLevel;
    /// <summary>Of pieces that fly: larger on boards that are enlarged on the smallest stage.</summary>
    public float itemScale = 1;

    // boosters and gifts
    public readonly List<StartBoosterRecord> startBoosters = [];
    public bool startedFromVideo;
    public int hammerUses, crossRocketUses, ferrisWheelUses;
    public int videoStartBoosterUsed, startRocketUsed, startBombUsed, startColorBallUsed;
    public bool videoGiftPlayed;
    /// <summary>The gift box comes after so many special pieces.</summary>
    public int giftBoxThreshold;
    public int specialsMade;
    /// <summary>Large groups make special pieces.</summary>
    public bool specialsEnabled = true;

    // guides
    /// <summary>Where a first move is shown. No level names any yet.</summary>
    public readonly List<GridPoint> guidePositions = [];

    // reports
    public float startTime;
    public int playSeconds;
    public int failStreak;
    public StrategyId difficultyStrategy;
    public bool starBonusShownLast;
    public int purchaseCount;
    public float purchaseAmount;
    public int crownLevel, crownLevelAtStart;
    /// <summary>The editor takes pictures of the levels.</summary>
    public bool screenshotMode;

    // for the map
    readonly int[] tokensWon = new int[Enum.GetValues<LevelToken>().Length];
    /// <summary>What the last level has brought to an event. On the map they fly to its entry; then there are none.</summary>
    public ref int TokensWon(LevelToken token) => ref tokensWon[(int)token];
    /// <summary>Where the avatar stands, and the level to which it walks.</summary>
    public int mapShownLevel, mapTargetLevel = -1;
    public bool autoOpenNextLevel;

    /// <summary>Sets back what belongs to one level; what the map, the reports and the next start still need stays.</summary>
    public void BeginLevel(bool isTimed)
    {
        selectedBooster = InLevelBoosterKind.none;
        (gravity, busyCount, settleHoldCount, doubleColorBallEffects, movingPieces, inputLocked) = (EDir.down, 0, 0, 0, 0, false);
        (movesUsed, movesHandled, movesAdjustment, lastShuffleMove, virusDestroyedThisMove) = (0, 0, 0, -1, false);
        (scrollCount, introScrollDuration, score, scoreAtLastMove) = (0, 0, 0, 0);
        reserveCells.Clear();
        presetDrops.Clear();
        fallPaths.Clear();
        (endWindowShown, goalsReached, movesOfferDeclined, timeBombExploded, isRewarded) = (false, false, false, false, false);
        (reliveCount, relivedByVideo, relivedWithCoins) = (0, false, false);
        balloonColors.Clear();
        (bearCount, hasBalloonLaunchers) = (0, false);
        (hammerUses, crossRocketUses, ferrisWheelUses) = (0, 0, 0);
        (videoStartBoosterUsed, startRocketUsed, startBombUsed, startColorBallUsed, videoGiftPlayed) = (0, 0, 0, 0, false);
        (specialsMade, specialsEnabled, giftBoxThreshold) = (0, true, isTimed ? int.MaxValue - 1 : Dice.Game.Below(3) + 3);
        guidePositions.Clear();
        (startTime, purchaseCount, purchaseAmount) = ((float)Clock.Time, 0, 0);
    }
}

public enum GameRunState { none, running }

public enum InLevelBoosterKind { none, hammer, rocket_v, rocket_h, bomb, rocket_cross, ferrisWheel }

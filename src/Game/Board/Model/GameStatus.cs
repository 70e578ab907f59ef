using Cubegrove.Game.Services;
namespace Cubegrove.Game.Board;

/// <summary>
/// State of the current level. After the level, the map, the result windows and the reports read its results here. All levels use the same
/// instance, and <see cref="BeginLevel"/> resets it.
/// </summary>
public sealed class GameStatus
{
    public GameRunState runState;
    /// <summary>Booster that the player has selected and that the next tap on the board uses.</summary>
    public InLevelBoosterKind selectedBooster;
    /// <summary>Direction in which pieces fall. Always down at present.</summary>
    public EDir gravity = EDir.down;

    // locks: running effects can pause taps, the refill and the end of the level
    /// <summary>Number of running effects that pause the refill. Never below 0.</summary>
    public int busyCount { get; set => field = Math.Max(0, value); }
    /// <summary>Number of running effects that must finish before the level can end. Never below 0.</summary>
    public int settleHoldCount { get; set => field = Math.Max(0, value); }
    public int doubleColorBallEffects;
    /// <summary>True while taps and all rules are paused, for example during a shuffle.</summary>
    public bool inputLocked;
    /// <summary>Number of pieces that are moving to another cell, because the board was shuffled or because they walk.</summary>
    public int movingPieces;

    // moves
    public int movesUsed, movesLimit, movesAtStart, movesLeftAtWin;
    public int MovesLeft => movesLimit - movesUsed;
    /// <summary>Number of moves after which the rules that apply after each move have already run.</summary>
    public int movesHandled;
    /// <summary>
    /// Number of moves that the player gets in addition to those of the level. Negative if the level should become harder.
    /// </summary>
    public int movesAdjustment;
    /// <summary>
    /// Value of <see cref="movesUsed"/> at the last shuffle; −1 if a piece or layer has been removed since, for example by a booster. The
    /// same board isn't shuffled twice.
    /// </summary>
    public int lastShuffleMove = -1;
    /// <summary>True if a virus was destroyed in this move, so that viruses don't spread.</summary>
    public bool virusDestroyedThisMove;

    // refill
    public int dropWeightTotal;
    /// <summary>Cumulative weight of the last cube in the drop table. Random numbers up to it are used to pick a cube.</summary>
    public int cubeDropWeightTotal;
    /// <summary>Number of moves at the start in which only the first three entries of the drop table are used.</summary>
    public int warmUpMoves;
    /// <summary>The paths along which pieces fall. Each is a list of cells that begins at the top.</summary>
    public readonly List<List<GridPoint>> fallPaths = [];
    /// <summary>The rows below the board, which scroll in during the level.</summary>
    public readonly List<LevelCellData> reserveCells = [];
    /// <summary>Pieces that wait above the board. The lowest one is last in the list and drops in first.</summary>
    public readonly List<BoardPieceInfo> presetDrops = [];
    public int scrollCount;
    /// <summary>Seconds in which the view scrolls from the reserve rows to the board before the first move.</summary>
    public float introScrollDuration;

    // score
    public int score, scoreAtLastMove;
    /// <summary>Score that is needed for three stars.</summary>
    public int targetScore = 1;

    // the end
    /// <summary>True if the level has ended, or could end because the player is offered more moves.</summary>
    public bool endWindowShown;
    public bool goalsReached;
    /// <summary>True if the player has refused the offer of more moves. The level is then lost without another offer.</summary>
    public bool movesOfferDeclined;
    /// <summary>Number of times that the player was offered more moves.</summary>
    public int reliveCount;
    /// <summary>True if the player got more moves for watching a video, or for real money. Moves for coins change neither.</summary>
    public bool relivedByVideo, relivedWithCoins;
    public bool timeBombExploded;
    /// <summary>True once the player has received the rewards for the win.</summary>
    public bool isRewarded;

    // content of the level
    public readonly List<EColorType> balloonColors = [];
    public int bearCount;
    public bool hasBalloonLaunchers;
    /// <summary>True if an easier variant of the level is played, because the player has lost it often.</summary>
    public bool isVariantLevel;
    /// <summary>Scale of items that fly over the board. Above 1 on small boards, because the camera enlarges these.</summary>
    public float itemScale = 1;

    // boosters and gifts
    public readonly List<StartBoosterRecord> startBoosters = [];
    public bool startedFromVideo;
    public int hammerUses, crossRocketUses, ferrisWheelUses;
    public int videoStartBoosterUsed, startRocketUsed, startBombUsed, startColorBallUsed;
    public bool videoGiftPlayed;
    /// <summary>Number of special pieces that must be made before the gift box appears.</summary>
    public int giftBoxThreshold;
    public int specialsMade;
    /// <summary>True if large groups of cubes create special pieces.</summary>
    public bool specialsEnabled = true;

    // guides
    /// <summary>Cells at which a guide shows the first move. Always empty at present.</summary>
    public readonly List<GridPoint> guidePositions = [];

    // reports
    public float startTime;
    public int playSeconds;
    public int failStreak;
    public StrategyId difficultyStrategy;
    /// <summary>True if the player was offered extra stars after the last win. The next win then brings no such offer.</summary>
    public bool starBonusShownLast;
    public int purchaseCount;
    public float purchaseAmount;
    /// <summary>Number of levels that the player has won in a row: as last shown on the map, and when the level started.</summary>
    public int crownLevel, crownLevelAtStart;
    /// <summary>True while the editor takes screenshots of the levels.</summary>
    public bool screenshotMode;

    // map
    readonly int[] tokensWon = new int[Enum.GetValues<LevelToken>().Length];
    /// <summary>Number of tokens that the last level has brought for a race or contest, until the map has shown them.</summary>
    public ref int TokensWon(LevelToken token) => ref tokensWon[(int)token];
    /// <summary>Level where the player's avatar stands on the map, and the level to which it walks.</summary>
    public int mapShownLevel, mapTargetLevel = -1;
    /// <summary>Puts the avatar at a level, so that it doesn't walk there.</summary>
    public void PutAvatarAt(int level) => mapShownLevel = mapTargetLevel = level;
    public bool autoOpenNextLevel;

    /// <summary>Resets all values except those that the map, the reports or the start of the next level need.</summary>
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

/// <summary>Boosters that the player can use during a level.</summary>
public enum InLevelBoosterKind { none, hammer, rocket_v, rocket_h, bomb, rocket_cross, ferrisWheel }

namespace Cubegrove.Game.Board;

/// <summary>What the rest of the game knows of a level without a board: which one it is, and how it stands.</summary>
public partial class GamePlay
{
    /// <summary>Columns and rows that a board can have.</summary>
    public const int GridSize = LevelCheck.GridSize;
    /// <summary>Stands for no piece.</summary>
    public const int NullNum = -1;
    /// <summary>How far apart the cells stand, in board units.</summary>
    public const float Scale_X = .76f, Scale_Y = .76f;

    /// <summary>From this index on levels belong to events, and lie in the first of the two folders.</summary>
    internal const int FirstEventLevel = 1000;
    public const string ResPath_A = "LevelData/", ResPath_B = "LevelData_B/";

    public static GameStatus mGameStatus => RunningGame.Get<GameStatus>();

    /// <summary>The chosen level, set by whoever starts one.</summary>
    public static LevelInfo? mLevelInfo
    {
        get => RunningGame.Get<Choice>().Level;
        set => RunningGame.Get<Choice>().Level = value;
    }

    /// <summary>Against the clock, without a limit of moves.</summary>
    static bool IsTimed => mLevelInfo is { kind: LevelKind.time_limited_level };
    static bool IsGoldLevel => mLevelInfo is { kind: LevelKind.gold_level };
    /// <summary>The one that the player has not won yet.</summary>
    static bool IsCurrentLevel => mLevelInfo is { IsCurrent: true };

    /// <summary>Where the level files lie: which of two sets the player plays.</summary>
    public static string ResPath
    {
        get => RunningGame.Get<Choice>().Folder;
        set => RunningGame.Get<Choice>().Folder = value;
    }

    sealed class Choice
    {
        public LevelInfo? Level;
        public string Folder = ResPath_A;
    }
}

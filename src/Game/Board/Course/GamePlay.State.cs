namespace Cubegrove.Game.Board;

/// <summary>The chosen level and its status. The rest of the game can read and set them while there is no board.</summary>
public partial class GamePlay
{
    /// <summary>Largest number of columns and rows of a board.</summary>
    public const int GridSize = LevelCheck.GridSize;
    /// <summary>Index that means "no piece".</summary>
    public const int NullNum = -1;
    /// <summary>Width and height of a cell in board units.</summary>
    public const float Scale_X = .76f, Scale_Y = .76f;

    /// <summary>Folders of the two sets of levels, A and B. An A/B test decides which one the player gets.</summary>
    public const string ResPath_A = "LevelData/", ResPath_B = "LevelData_B/";
    /// <summary>Index of the first level that both sets share. From it on, all files are in the first folder.</summary>
    internal const int FirstSharedLevel = 1000;

    public static GameStatus mGameStatus => RunningGame.Get<GameStatus>();

    /// <summary>The level that is played or about to start.</summary>
    public static LevelInfo? mLevelInfo
    {
        get => RunningGame.Get<Choice>().Level;
        set => RunningGame.Get<Choice>().Level = value;
    }

    /// <summary>True for levels with a time limit instead of a limited number of moves.</summary>
    public static bool IsTimed => mLevelInfo is { kind: LevelKind.time_limited_level };
    public static bool IsGoldLevel => mLevelInfo is { kind: LevelKind.gold_level };

    /// <summary>Folder of the set of levels that the player gets.</summary>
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

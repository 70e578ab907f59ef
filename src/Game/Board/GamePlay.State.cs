namespace Cubegrove.Game.Board;

public partial class GamePlay
{
    /// <summary>Columns and rows that a board can have.</summary>
    public const int GridSize = LevelCheck.GridSize;
    /// <summary>No piece.</summary>
    public const int NullNum = -1;
    /// <summary>How far apart the cells stand, in board units.</summary>
    public const float Scale_X = .76f, Scale_Y = .76f;

    public const string ResPath_A = "LevelData/", ResPath_B = "LevelData_B/";

    public static GameStatus mGameStatus => RunningGame.Get<GameStatus>();

    /// <summary>The chosen level, set by whoever starts one.</summary>
    public static LevelInfo? mLevelInfo
    {
        get => RunningGame.Get<Choice>().Level;
        set => RunningGame.Get<Choice>().Level = value;
    }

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

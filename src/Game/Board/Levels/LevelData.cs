namespace Cubegrove.Game.Board;

/// <summary>One level as its file holds it. Goals and drops are lines of text: <see cref="LevelLines"/> reads them.</summary>
public sealed class LevelData
{
    /// <summary>The editor's note.</summary>
    public string label = "";
    public List<LevelCellData> cells = [];
    public string goalsText = "", dropText = "";
    public int moves;
    /// <summary>Only the third counts: the full score.</summary>
    public int score1, score2, score3;
    /// <summary>For so many moves the first entries of the drop table refill the board.</summary>
    public int warmUpMoves;
    /// <summary>Carried along; nobody reads it.</summary>
    public int reserved = 3;
    public List<SubGoalGroupRecord> curtains = [];
}

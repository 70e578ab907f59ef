namespace Cubegrove.Game.Board;

/// <summary>A level as stored in its file. <see cref="LevelLines"/> parses the texts of its goals and of its drop table.</summary>
public sealed class LevelData
{
    /// <summary>A note by the level designer.</summary>
    public string label = "";
    public List<LevelCellData> cells = [];
    public string goalsText = "", dropText = "";
    public int moves;
    /// <summary>Scores for one, two and three stars. Only the third is used.</summary>
    public int score1, score2, score3;
    /// <summary>Number of moves at the start in which only the first three entries of the drop table are used.</summary>
    public int warmUpMoves;
    /// <summary>Unused field of the file format, written back as it was read.</summary>
    public int reserved = 3;
    public List<SubGoalGroupRecord> curtains = [];
}

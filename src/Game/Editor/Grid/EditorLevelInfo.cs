using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Settings of the edited level, apart from its cells.</summary>
public sealed class EditorLevelInfo
{
    public const int GoalSlots = 4;

    /// <summary>Note of the designers.</summary>
    public string label = "";
    public int levelId = 1;
    /// <summary>Goals of the level. Empty slots have the type "none".</summary>
    public List<GoalCountRecord> goals = [];
    public List<DropEntry> drops = [];
    public int maxScore, moves, warmUpMoves;
    /// <summary>Countdown that newly placed time bombs start with.</summary>
    public byte timeBombMoves = 10;
    /// <summary>Field of the file format without a known use. It is kept, so that saving a level doesn't change it.</summary>
    public int reservedValue;
    /// <summary>Number of groups of nine rows above the board. Their pieces fall onto the board during the game.</summary>
    public int dropGroups;
    /// <summary>Number of groups of four rows below the board, which move up during the game.</summary>
    public int scrollGroups;
    /// <summary>True if the editor shows column and row on each cell.</summary>
    public bool toggleFlag;

    public EditorLevelInfo() => Reset();

    /// <summary>Resets the settings for a new level. Keeps the level number, the note and the countdown of time bombs.</summary>
    public void Reset()
    {
        (maxScore, moves, warmUpMoves, reservedValue, dropGroups, scrollGroups) = (100, 10, 0, 3, 0, 0);
        goals = [.. Enumerable.Range(0, GoalSlots).Select(static _ => new GoalCountRecord())];
        drops = EditorDrops.List();
    }

    public IEnumerable<DropEntry> ActiveDrops => drops.Where(static drop => drop.weight > 0);
}

/// <summary>All pieces that can refill the board. A level uses those whose weight is above 0.</summary>
static class EditorDrops
{
    const int UsualWeight = 100;

    /// <summary>Codes of the pieces, as level texts write them. By default, only the first four are used.</summary>
    const string Codes =
        "y r b g p o ro bo cby cbr cbb cbg cbp cbo ba bay bar bab bag bap bao be#1 ng1 ng2 ng3 eg2 pi1 pi2 ho ca2 uf2 po co pe rb2 ge";

    public static List<DropEntry> List() =>
    [
        .. from code in Codes.Split(' ').Index()
           let piece = PieceText.Parse(code.Item)
           let weight = code.Index < 4 ? UsualWeight : 0
           select new DropEntry { itemType = piece.itemType, color = piece.color, layers = piece.layers, weight = weight },
    ];
}

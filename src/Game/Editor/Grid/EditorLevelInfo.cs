using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>What a designer sets of a level, beside its cells.</summary>
public sealed class EditorLevelInfo
{
    public const int GoalSlots = 4;

    /// <summary>The designers' note.</summary>
    public string label = "";
    public int levelId = 1;
    /// <summary>Empty slots are of the kind "none".</summary>
    public List<GoalCountRecord> goals = [];
    public List<DropEntry> drops = [];
    public int maxScore, moves, warmUpMoves;
    /// <summary>The countdown of every time bomb that is placed from now on.</summary>
    public byte timeBombMoves = 10;
    /// <summary>Carried through files.</summary>
    public int reservedValue;
    /// <summary>Rows that wait above the board, nine each, and below it, four each.</summary>
    public int dropGroups, scrollGroups;
    /// <summary>Places are written on the cells.</summary>
    public bool toggleFlag;

    public EditorLevelInfo() => Reset();

    /// <summary>A new level. Its number, its note and the time bombs stay.</summary>
    public void Reset()
    {
        (maxScore, moves, warmUpMoves, reservedValue, dropGroups, scrollGroups) = (100, 10, 0, 3, 0, 0);
        goals = [.. Enumerable.Range(0, GoalSlots).Select(static _ => new GoalCountRecord())];
        drops = EditorDrops.List();
    }

    public IEnumerable<DropEntry> ActiveDrops => drops.Where(static drop => drop.weight > 0);
}

/// <summary>All that can refill a board. A level uses those that have a weight.</summary>
static class EditorDrops
{
    const int UsualWeight = 100;

    /// <summary>As pieces are written in levels. The first four come unless a designer says otherwise.</summary>
    const string Codes =
        "y r b g p o ro bo cby cbr cbb cbg cbp cbo ba bay bar bab bag bap bao be#1 ng1 ng2 ng3 eg2 pi1 pi2 ho ca2 uf2 po co pe rb2 ge";

    public static List<DropEntry> List() =>
    [
        .. from code in Codes.Split(' ').Index()
           let piece = PieceText.Parse(code.Item)
           select new DropEntry { itemType = piece.itemType, color = piece.color, layers = piece.layers, weight = code.Index < 4 ? UsualWeight : 0 },
    ];
}

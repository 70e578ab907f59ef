using System.Globalization;
namespace Cubegrove.LevelLab.Making;

/// <summary>A kind of piece that generated levels can contain, with rules for its use.</summary>
/// <param name="Cell">
/// The piece in the notation of level files. "#" is replaced by a colour: that of the cube in it, or its own. Pieces with a direction
/// must face right, as in the left half of the board.
/// </param>
/// <param name="Min">Minimum number on a board; fewer would hardly be noticed.</param>
/// <param name="Max">Maximum number on a board; more would be tedious.</param>
sealed record LevelPiece(string Name, string Cell, int Min, int Max)
{
    /// <summary>A version of the piece for hard levels, which needs more hits; in the notation of level files.</summary>
    public string HardCell { get; init; } = Cell;
    /// <summary>Width and height in cells.</summary>
    public int Size { get; init; } = 1;
    /// <summary>Number that one piece adds to its goal.</summary>
    public int CountForGoal { get; init; } = 1;
    public string Goal { get; init; } = Name;
    /// <summary>True if only rockets, bombs and colour balls affect the piece. The generator then adds some rockets.</summary>
    public bool NeedsBlasts { get; init; }

    PieceKind? Kind => PieceKinds.OfCode(Cell);

    /// <summary>True if the piece needs all four usual colours on the board.</summary>
    public bool NeedsEachColour => Kind?.Colours.Length > 0;
    /// <summary>True if the piece can fill the background of a board in large numbers.</summary>
    public bool CanFillBackground => Size == 1 && Max >= 12 && !NeedsBlasts;
    /// <summary>True if the piece can be in the rows below the board, which move up during the game.</summary>
    public bool CanMoveUp => Size == 1 && !NeedsBlasts && Kind is { } kind && kind.Has(PieceTraits.Falls) && !kind.Has(PieceTraits.Walks);
    /// <summary>True for machines, which are never removed. Nothing can fall past them.</summary>
    public bool IsPermanent => Kind?.Has(PieceTraits.Machine) == true;

    /// <summary>Number of the level that introduces each type of piece. Earlier levels must not use it.</summary>
    static readonly Dictionary<EItemType, int> FirstLevels =
        (from line in File.ReadLines(Path.Join(LevelSource.Folder, "guides.tsv")).Skip(1)
         let key = line.Split('\t')[0].Split(' ')
         group int.Parse(key[0], CultureInfo.InvariantCulture) by Enum.Parse<EItemType>(key[1]))
        .ToDictionary(static levels => levels.Key, static levels => levels.Min());

    /// <summary>Returns whether a type of piece has been introduced up to a level.</summary>
    public static bool IsKnown(EItemType type, int level) => FirstLevels.TryGetValue(type, out var first) && first <= level;

    public bool IsKnownIn(int level) =>
        new LevelCellData { itemType = Kind?.Type ?? Enum.Parse<EItemType>(Name) }.KindsToExplain.All(type => IsKnown(type, level));

    static readonly Dictionary<string, LevelPiece> All = new LevelPiece[]
    {
        new("box", "bx", 6, 26) { HardCell = "bx2" },
        new("painted box", "bx#", 2, 6) { Goal = "box autoMax" },
        new("balloon", "ba", 5, 14),
        new("cage", "[#]", 6, 24),
        new("bubble", "(#)", 6, 26),
        new("chains", "=#=", 4, 10),
        new("grass", "\"#\"", 6, 28),
        new("chainNet", "%#%", 4, 12) { NeedsBlasts = true },
        new("paintedEggshell", "eg", 4, 8) { Goal = "paintedEggshell autoMax" },
        new("nanGua", "ng2", 3, 8) { HardCell = "ng" },
        new("candy", "ca", 4, 12),
        new("moneyBag", "mo", 4, 10),
        new("jelly", "je2", 3, 9) { HardCell = "je" },
        new("clock", "cl", 2, 6),
        new("coconut", "cc", 2, 6) { NeedsBlasts = true },
        new("flower", "fl", 5, 14),
        new("snowman", "sn1", 1, 3) { HardCell = "sn2", Size = 2, NeedsBlasts = true },
        new("metalBox", "mb", 2, 8) { NeedsBlasts = true },
        new("compass", "co^", 2, 5),
        new("penguin", "pe+", 3, 9),
        new("cakeBox", "ck2", 2, 6) { HardCell = "ck" },
        new("shelf", "sh", 4, 14),
        new("cementWall", "cw2", 5, 20) { HardCell = "cw3" },
        new("magicPotion", "po#", 3, 7) { Goal = "magicPotion autoMax" },
        new("soda", "so", 1, 3) { Size = 2 },
        new("windmill", "wi", 2, 4),
        new("timeBomb", "tb#/25", 2, 4) { Goal = "timeBomb autoMax" },
        new("lockObj", "lo", 4, 9),
        new("virus", "vi", 4, 8),
        new("huoJian", "hj", 1, 4) { Goal = "huoJian autoMax", Size = 2, CountForGoal = 4 },
        new("dieHanTa", "dh", 1, 3) { Goal = "dieHanTa autoMax", Size = 2, CountForGoal = 4 },
        new("ufo", "uf", 3, 6),
        new("can_group", "cn", 1, 3) { Size = 2, CountForGoal = 9 },
        new("smallTower", "st2", 3, 8) { HardCell = "st3" },
        new("paint_box", "px", 1, 4) { Goal = "paint_box autoMax", Size = 2, CountForGoal = 4 },
        new("grass_generator", "gg", 2, 4),
        new("duck_cage", "dc", 2, 5) { NeedsBlasts = true },
        new("bubbleBox_2_2", "b2", 1, 3) { Size = 2 },
        new("bread", "bm", 2, 5),
        new("cake", "ov", 2, 5) { CountForGoal = 2 },
        new("ball", "bs", 2, 6) { CountForGoal = 2 },
        new("gold_box", "gb", 1, 2) { Size = 2, CountForGoal = 6, NeedsBlasts = true },
        new("colorChange_3_3", "c3#", 1, 1) { Goal = "colorChange_3_3 autoMax", Size = 3, CountForGoal = 8 },
        new("nuclear_device", "nd", 1, 1) { Size = 3, CountForGoal = 8 },

        new("movingPig", "mp", 2, 4) { NeedsBlasts = true },
        new("bird", "bi2", 2, 4),
        new("bubble cannon", "c>", 2, 4) { Goal = "bubble", CountForGoal = 2 },
        new("balloon pump", "l>", 2, 4) { Goal = "balloon", CountForGoal = 2 },

        // pieces that players bring down from the top
        new("bear", "be", 2, 3),
        new("small_panda", "pa", 2, 3),
        new("small_bear_2022", "te", 2, 3),
        new("tortoise", "to", 2, 3),
        new("helicopter", "he", 2, 3),
        new("snail", "sl", 2, 3),
    }.ToDictionary(static piece => piece.Name);

    public static LevelPiece Of(string name) => All[name];

    /// <summary>
    /// Fills an area with pieces and returns the lower left cell of each. Returns an empty list if they don't fill it exactly, or if they
    /// would be too few or too many.
    /// </summary>
    public List<GridPoint> Arrange(IEnumerable<GridPoint> area)
    {
        var free = area.ToHashSet();
        var origins = new List<GridPoint>();
        while (free.Count > 0)
        {
            var first = free.MinBy(static cell => (cell.y, cell.x));
            var origin = new GridPoint(first.x, first.y + Size - 1);
            if (!CellsOf(origin).All(free.Remove)) return [];
            origins.Add(origin);
        }
        return origins.Count >= Min && origins.Count <= Max ? origins : [];
    }

    /// <summary>Returns all cells that a piece covers.</summary>
    /// <param name="origin">The lower left cell. Rows count from the top, as in drawings.</param>
    public IEnumerable<GridPoint> CellsOf(GridPoint origin)
    {
        for (var x = 0; x < Size; x++)
            for (var y = 0; y < Size; y++) yield return new(origin.x + x, origin.y - y);
    }
}

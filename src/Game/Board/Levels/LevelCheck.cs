namespace Cubegrove.Game.Board;

/// <summary>
/// Three checks of levels, each stricter than the one before. <see cref="EnsureValid"/> refuses data that no board can hold.
/// <see cref="EnsurePlayable"/> also refuses levels that can't be played; the editor can still open and save them.
/// <see cref="EnsureFinished"/> also refuses levels that would look faulty to players.
/// </summary>
public static class LevelCheck
{
    /// <summary>Number of columns, and number of rows for visible cells.</summary>
    public const int GridSize = 100;
    /// <summary>Number of rows for reserve cells, which can also be far above the board.</summary>
    public const int ReserveRows = 300;
    /// <summary>Number of rows by which a board scrolls at a time.</summary>
    public const int RowsPerScroll = 4;

    /// <exception cref="LevelException">A cell or curtain lies outside the grid or has an unknown value.</exception>
    public static void EnsureValid(LevelData level)
    {
        foreach (var cell in level.cells)
            if (FindError(cell) is { } reason) throw new LevelException(reason, new(cell.x, cell.y));
        foreach (var curtains in level.curtains)
            if (FindError(curtains) is { } reason) throw new LevelException(reason, new(curtains.x, curtains.y));
    }

    static string? FindError(LevelCellData cell)
    {
        var rows = cell.IsVisible ? GridSize : ReserveRows;
        if (!IsInside(cell.x, GridSize) || !IsInside(cell.y, rows)) return "A cell lies outside the grid";
        if (!IsKnown(cell.itemType, cell.color)) return $"There is no piece number {(int)cell.itemType} of colour {(int)cell.color}";
        if (cell.direction > EDir.left || cell.rocketType > ERocketType.randomDir || cell.openState > EOpenStatus.close)
            return "A piece has an unknown state";
        if (cell.itemType != EItemType.none && cell.size is < 1 or > 3) return $"A piece has the size {cell.size}";
        return null;
    }

    static string? FindError(SubGoalGroupRecord curtains)
    {
        if (!IsInside(curtains.x, GridSize) || !IsInside(curtains.y, GridSize)) return "Curtains lie outside the grid";
        if (curtains.width < 1 || curtains.height < 1 || curtains.width > GridSize - curtains.x || curtains.height > GridSize - curtains.y)
            return "Curtains have an impossible size";
        if (!curtains.goals.TrueForAll(goal => IsKnown(goal.itemType, goal.color))) return "Curtains have an unknown goal";
        return null;
    }

    static bool IsInside(int value, int limit) => value >= 0 && value < limit;

    static bool IsKnown(EItemType type, EColorType colour) =>
        type is >= EItemType.none and < EItemType.autoMax && colour <= EColorType.autoMax;

    /// <param name="timed">True for a timed level, which needs no number of moves.</param>
    /// <exception cref="LevelException">The level can't be won, or breaks a rule on which the board relies.</exception>
    public static void EnsurePlayable(LevelData level, bool timed = false)
    {
        EnsureValid(level);
        CheckNumbers(level, timed);

        var cells = new Dictionary<GridPoint, LevelCellData>();
        foreach (var cell in level.cells)
            if (cell.IsVisible) cells[new(cell.x, cell.y)] = cell;
        if (cells.Count == 0) throw new LevelException("The level has no visible cell");
        CheckPieces(cells);
        CheckCurtains(level.curtains, cells);
        CheckTeleports(level.cells, cells);
        CheckReserveCells(level.cells.FindAll(static cell => !cell.IsVisible), cells);
    }

    static void CheckNumbers(LevelData level, bool timed)
    {
        var goals = LevelLines.ParseGoals(level.goalsText);
        if (goals.Count == 0) throw new LevelException("The level has no goal");
        if (goals.Exists(goal => goal.itemType == EItemType.autoMax)) throw new LevelException("A goal names an unknown kind of piece");

        var drops = LevelLines.ParseDrops(level.dropText);
        if (drops.Exists(drop => drop.itemType == EItemType.autoMax))
            throw new LevelException("The drop table names an unknown kind of piece");
        if (drops.Exists(drop => drop is { itemType: EItemType.cube, color: EColorType.none or EColorType.autoMax }))
            throw new LevelException("The drop table names a cube without a colour");
        if (drops.Find(static drop => !PieceShape.IsOneCell(drop.itemType, PieceKinds.Of(drop.itemType).Size)) is { } large)
            throw new LevelException($"A {large.itemType} is too large to drop in");
        if (drops.Sum(drop => (long)drop.weight) >= int.MaxValue) throw new LevelException("The weights of the drop table are too large");

        if (level.moves < 1 && !timed) throw new LevelException("The level has no moves");
    }

    static void CheckPieces(Dictionary<GridPoint, LevelCellData> cells)
    {
        var covered = new HashSet<GridPoint>();
        foreach (var (at, cell) in cells)
        {
            if (cell.itemType == EItemType.none) continue;
            foreach (var place in PieceShape.Cells(cell.itemType, cell.x, cell.y, cell.size, cell.layers, cell.direction))
            {
                if (cells.ContainsKey(place) ? covered.Add(place) : PieceShape.IsIceBreaker(cell.itemType)) continue;
                throw covered.Contains(place)
                    ? new LevelException("Two pieces stand on one cell", place)
                    : new LevelException($"The board has no room for the whole {cell.itemType}", at);
            }
            if (cell.itemType == EItemType.big_rocket && (cell.direction == EDir.none || cell.color == EColorType.none))
                throw new LevelException("A big rocket needs a direction and a colour", at);
        }
    }

    /// <summary>
    /// Checks the reserve cells. Pieces above the board drop in one by one, so each must fit into a single cell. The rows below the board
    /// scroll in four at a time, so each piece there must fit onto the four lowest rows of the board.
    /// </summary>
    static void CheckReserveCells(List<LevelCellData> reserve, Dictionary<GridPoint, LevelCellData> cells)
    {
        int top = cells.Keys.Max(static at => at.y), bottom = cells.Keys.Min(static at => at.y);
        var hasTeleports = cells.Values.Any(static cell => KindOf(cell.teleportMark) != TeleportKind.none);
        var covered = new HashSet<GridPoint>();
        foreach (var cell in reserve)
        {
            if (cell.y < bottom && hasTeleports)
                throw new LevelException("Rows can't scroll onto a board with teleports", new(cell.x, cell.y));
            if (cell.itemType == EItemType.none) continue;
            var fits = cell.y > top ? PieceShape.IsOneCell(cell.itemType, cell.size) : cell.y >= bottom || FitsAfterScroll(cell);
            if (!fits) throw new LevelException($"The {cell.itemType} doesn't fit onto the board", new(cell.x, cell.y));
        }

        bool FitsAfterScroll(LevelCellData cell)
        {
            var rise = ((bottom - 1 - cell.y) / RowsPerScroll + 1) * RowsPerScroll;
            if (PieceShape.IsLong(cell.itemType)) return false;
            foreach (var place in PieceShape.Cells(cell.itemType, cell.x, cell.y, cell.size, cell.layers, cell.direction))
            {
                if (place.y + rise >= bottom + RowsPerScroll || !cells.ContainsKey(new(place.x, place.y + rise))) return false;
                if (!covered.Add(place)) return false;
            }
            return true;
        }
    }

    static void CheckCurtains(List<SubGoalGroupRecord> all, Dictionary<GridPoint, LevelCellData> cells)
    {
        foreach (var curtains in all)
            for (var y = curtains.y; y < curtains.y + curtains.height; y++)
                for (var x = curtains.x; x < curtains.x + curtains.width; x++)
                    if (!cells.ContainsKey(new(x, y))) throw new LevelException("Curtains hang where no cell is", new(x, y));
    }

    /// <summary>Checks that every teleport entry has an exit, and that no fall path is endless.</summary>
    static void CheckTeleports(List<LevelCellData> orderedCells, Dictionary<GridPoint, LevelCellData> cells)
    {
        var exits = new LevelCellData?[(int)TeleportMark.out_15 + 1];
        foreach (var cell in orderedCells)                   // if an exit exists twice, the first one is used
            if (cell.IsVisible && KindOf(cell.teleportMark) == TeleportKind.tpOut) exits[(int)cell.teleportMark] ??= cell;

        var bottom = cells.Keys.Min(at => at.y);
        foreach (var entry in cells.Values)
        {
            var at = entry;
            for (var jumps = 0; at != null && KindOf(at.teleportMark) == TeleportKind.tpIn; jumps++)
            {
                if (jumps == exits.Length) throw new LevelException("The fall path through a teleport is endless", new(entry.x, entry.y));
                var exit = exits[(int)at.teleportMark + 1] ?? throw new LevelException("A teleport has no exit", new(at.x, at.y));
                at = NextMark(exit.x, exit.y - 1);
            }
        }

        LevelCellData? NextMark(int x, int y)
        {
            for (; y >= bottom; y--)
                if (cells.TryGetValue(new(x, y), out var cell) && KindOf(cell.teleportMark) != TeleportKind.none) return cell;
            return null;
        }
    }

    /// <summary>Refuses levels that can be played but would look faulty to players.</summary>
    /// <exception cref="LevelException">The level isn't ready for players.</exception>
    public static void EnsureFinished(LevelData level)
    {
        foreach (var goal in LevelLines.ParseGoals(level.goalsText).Concat(level.curtains.SelectMany(static curtains => curtains.goals)))
            if (!PieceKinds.Of(goal.itemType).HasGoal(goal.color))
                throw new LevelException($"No piece counts for the goal \"{goal.itemType} {goal.color}\"");
        if (level.cells.Find(static cell => cell is { bubble: > 1 } or { grass: > 1 } or { chainNet: > 1 }) is { } thick)
            throw new LevelException("Bubbles, grass and chain nets can have only a single layer", new(thick.x, thick.y));
        if (level.curtains.Find(static curtains => curtains.goals.Count == 0) is { } open)
            throw new LevelException("Curtains need a goal", new(open.x, open.y));
        var visible = level.cells.FindAll(static cell => cell.IsVisible);
        CheckRefill(visible);
        CheckAnimals(visible);
        CheckMachines(level.cells);
        CheckColours(level);
    }

    /// <summary>
    /// Refuses cells that never get new pieces. These are the cells below a teleport entry, because pieces leave the column there, down to
    /// the next teleport exit.
    /// </summary>
    static void CheckRefill(List<LevelCellData> cells)
    {
        var marks = cells.Select(static cell => cell.teleportMark);
        HashSet<TeleportMark> entries = [.. marks.Where(static mark => KindOf(mark) == TeleportKind.tpIn)];
        foreach (var column in cells.GroupBy(static cell => cell.x))
        {
            var isRefilled = true;
            foreach (var cell in column.OrderByDescending(static cell => cell.y))
            {
                var kind = KindOf(cell.teleportMark);
                if (kind == TeleportKind.tpOut) isRefilled = entries.Remove(cell.teleportMark - 1);
                if (!isRefilled)
                {
                    var reason = kind == TeleportKind.tpOut ? "A teleport has no entry" : "Nothing ever falls into the cell";
                    throw new LevelException(reason, new(cell.x, cell.y));
                }
                isRefilled = kind != TeleportKind.tpIn;
            }
        }
    }

    /// <summary>Refuses animals at the end of their fall path, because they would be collected before the first move.</summary>
    static void CheckAnimals(List<LevelCellData> cells)
    {
        foreach (var animal in cells)
        {
            if (!PieceKinds.Of(animal.itemType).Has(PieceTraits.Arrives) || animal.cage > 0) continue;
            if (KindOf(animal.teleportMark) == TeleportKind.tpIn) continue;
            var below = cells.FindAll(cell => cell.x == animal.x && cell.y < animal.y).MaxBy(static cell => cell.y);
            if (below == null || KindOf(below.teleportMark) == TeleportKind.tpOut)
                throw new LevelException($"The {animal.itemType} is already at the bottom", new(animal.x, animal.y));
        }
    }

    /// <summary>
    /// Refuses what a machine that is never removed, such as a cannon, would block for ever: the bubble around it, animals above it, and
    /// pieces that wait above the board.
    /// </summary>
    static void CheckMachines(List<LevelCellData> cells)
    {
        foreach (var machine in cells)
        {
            if (!machine.IsVisible || !PieceKinds.Of(machine.itemType).Has(PieceTraits.Permanent)) continue;
            if (machine.bubble > 0) throw new LevelException("No cube can burst the bubble", new(machine.x, machine.y));

            var above = cells.FindAll(cell => cell.y > machine.y && cell.x <= machine.x && cell.x + cell.size > machine.x);
            if (above.Append(machine).Any(static cell => cell.teleportMark != TeleportMark.none)) continue;       // a way around
            var isHighest = !above.Exists(static cell => cell.IsVisible);
            var blocked = above.Find(piece =>
                PieceKinds.Of(piece.itemType).Has(PieceTraits.Arrives)
                || isHighest && piece.itemType is not (EItemType.none or EItemType.cube));
            if (blocked != null)
                throw new LevelException($"The {blocked.itemType} can't fall past the {machine.itemType}", new(blocked.x, blocked.y));
        }
    }

    /// <summary>
    /// Refuses pieces that need cubes of a colour that the level doesn't have. Blasts could remove them, but players would look for the
    /// cubes.
    /// </summary>
    static void CheckColours(LevelData level)
    {
        HashSet<EColorType> cubes =
        [
            .. from drop in LevelLines.ParseDrops(level.dropText) where drop.itemType == EItemType.cube select drop.color,
            .. from cell in level.cells where cell.itemType == EItemType.cube select cell.color,
        ];
        foreach (var cell in level.cells)
            if (PieceKinds.Of(cell.itemType) is var kind && kind.Has(PieceTraits.SideHits))
                foreach (var colour in kind.Colours.Append(cell.color))
                    if (colour.IsCubeColour && !cubes.Contains(colour))
                        throw new LevelException($"The level has no {colour} cubes for the {cell.itemType}", new(cell.x, cell.y));
    }

    /// <summary>Returns whether the mark is an entry or an exit. Entries have odd numbers, and each exit follows its entry.</summary>
    public static TeleportKind KindOf(TeleportMark mark)
    {
        if (mark is TeleportMark.none or > TeleportMark.out_15) return TeleportKind.none;
        return (int)mark % 2 == 1 ? TeleportKind.tpIn : TeleportKind.tpOut;
    }
}

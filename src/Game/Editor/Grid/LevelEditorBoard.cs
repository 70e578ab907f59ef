using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// The level that is open in the editor: its settings, and a large grid of cells, some of which form the board. Designers can also place
/// pieces in rows above and below the board; these pieces enter the board during the game. Works without any window.
/// </summary>
public sealed partial class LevelEditorBoard
{
    public const int MinX = 40, MaxX = 60, MinY = 10, MaxY = 290;
    /// <summary>Designers add rows above the board in groups of this size.</summary>
    public const int RowsOfDropGroup = 9;

    readonly LevelCellData[] cells;

    public static LevelEditorBoard Instance => RunningGame.Get<LevelEditorBoard>();

    public EditorLevelInfo Info { get; } = new();
    /// <summary>Number of losses after which players get the open variant; 0 if the normal level is open.</summary>
    public int mFailNum;
    /// <summary>Smallest rectangle that contains all cells of the board.</summary>
    public BoardBorder Bounds { get; } = new();
    /// <summary>Raised when the level or the selected brush has changed.</summary>
    public event Action? Changed;

    public LevelEditorBoard()
    {
        cells = new LevelCellData[(MaxX - MinX + 1) * (MaxY - MinY + 1)];
        for (var x = MinX; x <= MaxX; x++)
            for (var y = MinY; y <= MaxY; y++)
                cells[IndexOf(x, y)] = new(x, y) { visible = 0 };
        stored.Level = LevelFile.Write(ToLevel());
    }

    static int IndexOf(int x, int y) => (x - MinX) * (MaxY - MinY + 1) + y - MinY;
    public static bool IsInside(int x, int y) => x is >= MinX and <= MaxX && y is >= MinY and <= MaxY;

    /// <summary>All cells, column by column, each from bottom to top.</summary>
    public IReadOnlyList<LevelCellData> Cells => cells;
    public LevelCellData? CellAt(int x, int y) => IsInside(x, y) ? cells[IndexOf(x, y)] : null;

    /// <summary>Clears all cells and resets the settings.</summary>
    public void ResetBoard()
    {
        foreach (var cell in cells) Clear(cell);
        Info.Reset();
        Update();
    }

    /// <summary>Creates the default board of nine by nine cells.</summary>
    public void MakeDefaultBoard()
    {
        for (var x = 46; x <= 54; x++)
            for (var y = 45; y <= 53; y++)
                CellAt(x, y)!.visible = 1;
        Update();
    }

    static void Clear(LevelCellData cell)
    {
        (cell.visible, cell.bubble, cell.cage, cell.chains, cell.grass, cell.chainNet) = (0, 0, 0, 0, 0, 0);
        cell.teleportMark = TeleportMark.none;
        ClearPiece(cell);
        ClearCurtains(cell);
    }

    static void ClearPiece(LevelCellData cell)
    {
        (cell.itemType, cell.color, cell.layers, cell.size) = (EItemType.none, EColorType.none, 1, 1);
        (cell.direction, cell.openState, cell.rocketType, cell.counter) = (default, default, default, 0);
    }

    static void ClearCurtains(LevelCellData cell)
    {
        cell.curtains = 0;
        cell.ResetCurtainGoals();
    }

    /// <summary>Called after every change. Clears the cells that <see cref="IsInReach"/> excludes.</summary>
    public void Update()
    {
        Bounds.Reset();
        foreach (var cell in cells)
            if (cell.IsVisible) Bounds.Include(cell.x, cell.y);
        foreach (var cell in cells)
            if (!IsInReach(cell.x, cell.y)) Clear(cell);
        Changed?.Invoke();
    }

    /// <summary>Returns whether a cell lies in the rectangle around the board or in the rows above and below it.</summary>
    public bool IsInReach(int x, int y) =>
        x >= Bounds.minX && x <= Bounds.maxX
        && y >= Bounds.minY - LevelCheck.RowsPerScroll * Info.scrollGroups
        && y <= Bounds.maxY + RowsOfDropGroup * Info.dropGroups;

    public bool CanPlaceAt(int x, int y) => IsInReach(x, y) && (CellAt(x, y)!.IsVisible || y < Bounds.minY || y > Bounds.maxY);

    /// <summary>Sets the number of row groups above and below the board, limited to those that fit into the grid.</summary>
    public void SetGroups(int drops, int scrolls)
    {
        Info.dropGroups = Math.Clamp(drops, 0, Math.Max(0, (MaxY - Bounds.maxY) / RowsOfDropGroup));
        Info.scrollGroups = Math.Clamp(scrolls, 0, Math.Max(0, (Bounds.minY - MinY) / LevelCheck.RowsPerScroll));
        Update();
    }

    // ---- goals

    /// <summary>
    /// Sets the required number of each goal to the number of such pieces on the board. Goals whose pieces are only created during the
    /// game keep their number.
    /// </summary>
    public void CheckItems(List<GoalCountRecord> goals)
    {
        var hasLauncher = Array.Exists(cells, static cell =>
            cell.itemType is EItemType.balloonLauncher_left or EItemType.balloonLauncher_right);
        foreach (var goal in goals)
            goal.count = goal.itemType switch
            {
                EItemType.none or EItemType.pencil or EItemType.bread or EItemType.cake or EItemType.flyBird => goal.count,
                EItemType.balloon when hasLauncher => goal.count,
                EItemType.gold_element => 0,
                _ => GoalSupply.Count(cells, new() { itemType = goal.itemType, color = goal.color, required = goal.count }),
            };
    }

    /// <summary>Sets the type of a goal. Returns false and changes nothing if there is already a goal of this type and colour.</summary>
    public static bool SetGoal(List<GoalCountRecord> goals, int slot, EItemType type, EColorType colour)
    {
        if (type != EItemType.none && goals.Exists(goal => goal.itemType == type && goal.color == colour)) return false;
        (goals[slot].itemType, goals[slot].color) = (type, colour);
        return true;
    }
}

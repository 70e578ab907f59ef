using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// The level that is being designed: a sheet of cells, of which some belong to the board, and its settings. Pieces may also stand on rows above
/// and below the board, from where they come in. The board knows no window; each brush is one call.
/// </summary>
public sealed partial class LevelEditorBoard
{
    public const int MinX = 40, MaxX = 60, MinY = 10, MaxY = 290;
    public const int RowsOfDropGroup = 9;

    readonly LevelCellData[] cells;

    public static LevelEditorBoard Instance => RunningGame.Get<LevelEditorBoard>();

    public EditorLevelInfo Info { get; } = new();
    /// <summary>Which variant of the level is edited; 0 is the level itself.</summary>
    public int mFailNum;
    /// <summary>The border around the cells of the board.</summary>
    public BoardBorder Bounds { get; } = new();
    /// <summary>Something has changed that can be seen.</summary>
    public event Action? Changed;

    public LevelEditorBoard()
    {
        cells = new LevelCellData[(MaxX - MinX + 1) * (MaxY - MinY + 1)];
        for (var x = MinX; x <= MaxX; x++)
            for (var y = MinY; y <= MaxY; y++)
                cells[IndexOf(x, y)] = new(x, y) { visible = 0 };
    }

    static int IndexOf(int x, int y) => (x - MinX) * (MaxY - MinY + 1) + y - MinY;
    public static bool IsInside(int x, int y) => x is >= MinX and <= MaxX && y is >= MinY and <= MaxY;

    /// <summary>Column by column, from below.</summary>
    public IReadOnlyList<LevelCellData> Cells => cells;
    public LevelCellData? CellAt(int x, int y) => IsInside(x, y) ? cells[IndexOf(x, y)] : null;

    /// <summary>Clears the whole sheet.</summary>
    public void ResetBoard()
    {
        foreach (var cell in cells) Clear(cell);
        Info.Reset();
        Update();
    }

    /// <summary>Nine by nine cells, to begin with.</summary>
    public void MakeDefaultBoard()
    {
        for (var x = 46; x <= 54; x++)
            for (var y = 45; y <= 53; y++)
                CellAt(x, y)!.visible = 1;
        Update();
    }

    static void Clear(LevelCellData cell)
    {
        (cell.visible, cell.bubble, cell.cage, cell.chains, cell.grass, cell.chainNet, cell.teleportMark) = (0, 0, 0, 0, 0, 0, TeleportMark.none);
        ClearPiece(cell);
        ClearCurtains(cell);
        cell.anchor = default;
    }

    static void ClearPiece(LevelCellData cell) => (cell.itemType, cell.color, cell.layers, cell.size) = (EItemType.none, EColorType.none, 1, 1);

    static void ClearCurtains(LevelCellData cell)
    {
        cell.curtains = 0;
        cell.ResetCurtainGoals();
    }

    /// <summary>After every change: what lies beyond the board and its groups is gone.</summary>
    public void Update()
    {
        Bounds.Reset();
        foreach (var cell in cells)
            if (cell.IsVisible) Bounds.Include(cell.x, cell.y);
        foreach (var cell in cells)
            if (!IsInReach(cell.x, cell.y)) Clear(cell);
        Changed?.Invoke();
    }

    /// <summary>On the board, or on the rows that come in. Pieces may wait there without a cell.</summary>
    public bool IsInReach(int x, int y) =>
        x >= Bounds.minX && x <= Bounds.maxX && y >= Bounds.minY - LevelCheck.RowsPerScroll * Info.scrollGroups && y <= Bounds.maxY + RowsOfDropGroup * Info.dropGroups;

    public bool CanPlaceAt(int x, int y) => IsInReach(x, y) && (CellAt(x, y)!.IsVisible || y < Bounds.minY || y > Bounds.maxY);

    /// <summary>At most as many as fit onto the sheet.</summary>
    public void SetGroups(int drops, int scrolls)
    {
        Info.dropGroups = Math.Clamp(drops, 0, Math.Max(0, (MaxY - Bounds.maxY) / RowsOfDropGroup));
        Info.scrollGroups = Math.Clamp(scrolls, 0, Math.Max(0, (Bounds.minY - MinY) / LevelCheck.RowsPerScroll));
        Update();
    }

    // ---- goals

    /// <summary>Sets each number to what is there. What machines make, or the drops, is as much as was typed.</summary>
    public void CheckItems(List<GoalCountRecord> goals)
    {
        foreach (var goal in goals)
            goal.count = goal.itemType switch
            {
                EItemType.none or EItemType.pencil or EItemType.bread or EItemType.cake or EItemType.flyBird => goal.count,
                EItemType.balloon when Array.Exists(cells, static cell => cell.itemType is EItemType.balloonLauncher_left or EItemType.balloonLauncher_right) => goal.count,
                EItemType.gold_element => 0,
                _ => GoalSupply.Count(cells, new() { itemType = goal.itemType, color = goal.color, required = goal.count }),
            };
    }

    /// <summary>Two goals never ask for the same. No: the slot stays as it was.</summary>
    public static bool SetGoal(List<GoalCountRecord> goals, int slot, EItemType type, EColorType colour)
    {
        if (type != EItemType.none && goals.Exists(goal => goal.itemType == type && goal.color == colour)) return false;
        (goals[slot].itemType, goals[slot].color) = (type, colour);
        return true;
    }
}

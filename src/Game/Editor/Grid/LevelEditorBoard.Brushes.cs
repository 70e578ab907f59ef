using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>Painting with a brush. A stroke lasts from pressing the mouse button to releasing it.</summary>
partial class LevelEditorBoard
{
    /// <summary>Columns and rows that the largest pieces cover.</summary>
    const int LargestPiece = 3;

    BoardElementRecord? selected;
    /// <summary>The cell that was painted last in this stroke, so that it isn't painted again while the mouse stays on it.</summary>
    GridPoint lastCell;
    bool removesCells;

    /// <summary>The selected brush, or null.</summary>
    public BoardElementRecord? mSelectElement
    {
        get => selected;
        set
        {
            selected = value;
            Changed?.Invoke();
        }
    }

    /// <summary>Begins a stroke on a cell.</summary>
    /// <param name="edit">Called instead if the selected brush is for opening a piece's settings.</param>
    public void BeginStroke(int x, int y, Action<LevelCellData> edit)
    {
        if (selected == null || CellAt(x, y) is not { } cell) return;
        if (selected.Tool == EditorTool.Edit)
        {
            edit(cell);
            return;
        }
        (removesCells, lastCell) = (cell.IsVisible, default);
        Stroke(x, y);
    }

    public void Stroke(int x, int y)
    {
        if (selected == null || selected.Tool == EditorTool.Edit || CellAt(x, y) is not { } cell || lastCell == new GridPoint(x, y)) return;
        lastCell = new(x, y);
        switch (selected.Tool)
        {
            case EditorTool.Cells: PaintCell(cell); break;
            case EditorTool.Eraser: Erase(cell); break;
            default: Place(selected.Sample, cell); break;
        }
        Update();
    }

    public void EndStroke() => lastCell = default;

    void PaintCell(LevelCellData cell)
    {
        if (!removesCells)
        {
            if (cell.y < LevelCheck.GridSize) cell.visible = 1;              // higher rows can't be part of the board
            return;
        }
        (cell.visible, cell.bubble, cell.cage, cell.chains, cell.grass, cell.chainNet) = (0, 0, 0, 0, 0, 0);
        ClearCurtains(cell);
        DeleteItem(cell.x, cell.y);
    }

    /// <summary>Removes the topmost layer of the cell, or its piece if there is no layer.</summary>
    void Erase(LevelCellData cell)
    {
        if (cell.teleportMark != TeleportMark.none) cell.teleportMark = TeleportMark.none;
        else if (cell.bubble != 0) cell.bubble = 0;
        else if (cell.cage != 0) cell.cage = 0;
        else if (cell.chains != 0) cell.chains = 0;
        else if (cell.curtains != 0) ClearCurtains(cell);
        else if (cell.grass != 0) cell.grass = 0;
        else if (cell.chainNet != 0) cell.chainNet = 0;
        else DeleteItem(cell.x, cell.y);
    }

    void Place(LevelCellData sample, LevelCellData cell)
    {
        if (sample.teleportMark != TeleportMark.none || sample.bubble != 0)
        {
            if (!cell.IsVisible) return;
            if (sample.bubble != 0) cell.bubble = sample.bubble; else cell.teleportMark = sample.teleportMark;
        }
        else if (!CanPlaceAt(cell.x, cell.y)) return;
        else if (sample.cage != 0) cell.cage = sample.cage;
        else if (sample.chains != 0) cell.chains = sample.chains;
        else if (sample.grass != 0) cell.grass = sample.grass;
        else if (sample.chainNet != 0) cell.chainNet = sample.chainNet;
        else if (sample.curtains != 0) cell.curtains = sample.curtains;
        else PlacePiece(sample, cell);
    }

    void PlacePiece(LevelCellData sample, LevelCellData cell)
    {
        if (!IsInside(cell.x + sample.size - 1, cell.y + sample.size - 1)) return;
        for (var x = cell.x; x < cell.x + sample.size; x++)
            for (var y = cell.y; y < cell.y + sample.size; y++) DeleteItem(x, y);
        (cell.itemType, cell.color, cell.layers, cell.size) = (sample.itemType, sample.color, sample.layers, sample.size);
        (cell.direction, cell.openState, cell.rocketType) = (sample.direction, sample.openState, sample.rocketType);
        cell.counter = sample.itemType == EItemType.timeBomb ? Info.timeBombMoves : (byte)0;
    }

    /// <summary>Deletes the piece that covers a cell, even if the cell is not the lower left one of a large piece.</summary>
    public void DeleteItem(int x, int y)
    {
        if (!IsInside(x, y))
        {
            Log.Info($"超出可编辑范围：{x} {y}");
            return;
        }
        for (var left = 0; left < LargestPiece; left++)
            for (var below = 0; below < LargestPiece; below++)
                if (CellAt(x - left, y - below) is { } origin && origin.size > Math.Max(left, below)) ClearPiece(origin);
    }

    /// <summary>Deletes the pieces on the cells that an ice breaker covers. Does nothing for other pieces.</summary>
    public void ClearTrack(LevelCellData cell)
    {
        if (!PieceShape.IsIceBreaker(cell.itemType)) return;
        var track = PieceShape.Cells(cell.itemType, cell.x, cell.y, cell.size, cell.layers, cell.direction).Skip(1).ToArray();
        foreach (var (x, y) in track) DeleteItem(x, y);
        Update();
    }
}

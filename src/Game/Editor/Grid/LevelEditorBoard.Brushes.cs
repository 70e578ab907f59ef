using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>What the brushes do. A stroke begins on one cell, and paints each cell that it comes to once.</summary>
partial class LevelEditorBoard
{
    BoardElementRecord? selected;
    GridPoint last;
    bool removesCells;

    /// <summary>The brush in hand.</summary>
    public BoardElementRecord? mSelectElement
    {
        get => selected;
        set
        {
            selected = value;
            Changed?.Invoke();
        }
    }

    /// <summary>A tool that opens settings does it in this call.</summary>
    public void BeginStroke(int x, int y, Action<LevelCellData> edit)
    {
        if (selected == null || CellAt(x, y) is not { } cell) return;
        if (selected.Tool == EditorTool.Edit)
        {
            edit(cell);
            return;
        }
        (removesCells, last) = (cell.IsVisible, default);
        Stroke(x, y);
    }

    public void Stroke(int x, int y)
    {
        if (selected == null || selected.Tool == EditorTool.Edit || CellAt(x, y) is not { } cell || last == new GridPoint(x, y)) return;
        last = new(x, y);
        if (selected.Tool == EditorTool.Cells) PaintCell(cell); else if (selected.Tool == EditorTool.Eraser) Erase(cell); else Place(selected.Sample, cell);
        Update();
    }

    public void EndStroke() => last = default;

    void PaintCell(LevelCellData cell)
    {
        if (!removesCells)
        {
            if (cell.y < LevelCheck.GridSize) cell.visible = 1;              // higher up pieces can only wait
            return;
        }
        (cell.visible, cell.bubble, cell.cage, cell.chains, cell.grass, cell.chainNet) = (0, 0, 0, 0, 0, 0);
        ClearCurtains(cell);
        DeleteItem(cell.x, cell.y);
    }

    /// <summary>The uppermost layer first, one with each stroke, and then the piece.</summary>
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
        foreach (var covered in CellsOf(cell, sample.size)) DeleteItem(covered.x, covered.y);
        (cell.itemType, cell.color, cell.layers, cell.size) = (sample.itemType, sample.color, sample.layers, sample.size);
        (cell.direction, cell.openState, cell.rocketType) = (sample.direction, sample.openState, sample.rocketType);
        cell.counter = sample.itemType == EItemType.timeBomb ? Info.timeBombMoves : (byte)0;
        Link(cell);
    }

    /// <summary>All cells under a large piece know where it stands.</summary>
    void Link(LevelCellData origin)
    {
        if (origin.size > 1)
            foreach (var cell in CellsOf(origin, origin.size)) cell.anchor = new(origin.x, origin.y);
    }

    IEnumerable<LevelCellData> CellsOf(LevelCellData origin, int size)
    {
        for (var x = origin.x; x < origin.x + size; x++)
            for (var y = origin.y; y < origin.y + size; y++)
                if (CellAt(x, y) is { } cell) yield return cell;
    }

    /// <summary>Deletes the piece on a cell, also a large one of which this is only one cell.</summary>
    public void DeleteItem(int x, int y)
    {
        if (CellAt(x, y) is not { } cell)
        {
            Log.Info($"超出可编辑范围：{x} {y}");
            return;
        }
        var origin = CellAt(cell.anchor.x, cell.anchor.y) ?? cell;
        foreach (var covered in CellsOf(origin, origin.size).ToArray()) covered.anchor = default;
        ClearPiece(origin);
        ClearPiece(cell);
        cell.anchor = default;
    }

    /// <summary>An ice breaker stays alone on its way.</summary>
    public void ClearTrack(LevelCellData cell)
    {
        if (!PieceShape.IsIceBreaker(cell.itemType)) return;
        foreach (var (x, y) in PieceShape.Cells(cell.itemType, cell.x, cell.y, cell.size, cell.layers, cell.direction).Skip(1).ToArray()) DeleteItem(x, y);
        Update();
    }
}

namespace Cubegrove.Game.Board;

/// <summary>Creates the cells and pieces of a level from the data of its file.</summary>
partial class GamePlay
{
    /// <summary>Area in which pieces are visible on a cell: slightly larger than the cell, and relative to its lower-left corner.</summary>
    const float OpeningX = -.03f, OpeningY = -.1f, OpeningWidth = .82f, OpeningHeight = .96f;

    /// <param name="visible">Cells that are on the board when the level starts; the others enter it later.</param>
    void BuildCells(List<LevelCellData> visible)
    {
        foreach (var data in visible)
        {
            mBorder.Include(data.x, data.y);
            cellGrid[data.x, data.y] = CreateCell(data, visible);
        }
        for (var x = mBorder.minX; x <= mBorder.maxX; x++)
            for (var y = mBorder.minY; y <= mBorder.maxY; y++)
                if (cellGrid[x, y] is { } cell) cells.Add(cell);
        lineBounds.Measure(cells);

        foreach (var cell in cells)
        {
            cell.cellObjectIndex = cellObjects.Count;
            var element = new CellElement { Position = new(cell.x * Scale_X, cell.y * Scale_Y) };
            cellObjects.Add(element);
            element.Bind(cell);
            mCellContent.Add(element);
            mMask.Openings.Add(new(cell.x * Scale_X + OpeningX, cell.y * Scale_Y + OpeningY, OpeningWidth, OpeningHeight));
        }
    }

    /// <param name="visible">Cells among which the exit of a teleport is.</param>
    static BoardCell CreateCell(LevelCellData data, List<LevelCellData> visible) => new()
    {
        levelCell = data,
        x = data.x,
        y = data.y,
        bubble = data.bubble,
        cage = data.cage,
        grass = data.grass,
        chainNet = data.chainNet,
        chains = data.chains,
        teleportMark = data.teleportMark,
        teleportKind = GameUtils.GetTeleportRole(data.teleportMark),
        teleportExit = GameUtils.FindTeleportExit(visible, data.teleportMark),
    };

    void BuildPieces()
    {
        foreach (var cell in cells)
        {
            if (cell.levelCell.itemType == EItemType.none) continue;
            var piece = MakePiece(cell.levelCell);
            AddPiece(piece);
            if (PieceShape.IsIceBreaker(piece.type)) SetCellsTrackLocked(CellsOf(piece), release: false);
        }
    }

    static IEnumerable<GridPoint> CellsOf(BoardPieceInfo piece) =>
        PieceShape.Cells(piece.type, piece.x, piece.y, piece.size, piece.layers, piece.direction);

    /// <summary>Creates the piece that the level places on a cell, and chooses the properties that the level leaves to chance.</summary>
    /// <param name="rise">Number of rows by which the board has scrolled when the piece comes in.</param>
    /// <param name="rollsBell">True if a cube may carry a bell, which some events collect.</param>
    BoardPieceInfo MakePiece(LevelCellData cell, int rise = 0, bool rollsBell = true)
    {
        var piece = GameUtils.NewItemData(cell.itemType);
        (piece.x, piece.y, piece.size, piece.layers, piece.counter) = (cell.x, cell.y + rise, cell.size, cell.layers, cell.counter);
        (piece.color, piece.direction, piece.rocketType, piece.openState) = (cell.color, cell.direction, cell.rocketType, cell.openState);
        switch (piece.type)
        {
            case EItemType.cube: piece.hasBell = rollsBell && RollBellMark(); break;
            case EItemType.rocket when piece.rocketType == ERocketType.randomDir: piece.rocketType = RandomRocket(); break;
            case EItemType.compass when piece.direction == EDir.none: piece.direction = EDir.up + Dice.Game.Below(4); break;
            case EItemType.penguin or EItemType.mouse when piece.openState == EOpenStatus.none:
                piece.openState = RandomOpenState();
                break;
        }
        if (piece.color == EColorType.autoMax) piece.color = piece.type == EItemType.magicPotion ? EColorType.green : PickColour();
        AssignPath(piece);
        return piece;
    }

    void AddCurtains(List<SubGoalGroupRecord> ofLevel)
    {
        foreach (var record in ofLevel.ConvertAll(static curtains => curtains.ForNewGame()))
        {
            var curtains = new CurtainsElement { Position = new(record.x * Scale_X, record.y * Scale_Y) };
            subGoalGroups.Add(record);
            curtainObjects.Add(curtains);
            curtains.SetGroup(record);
            mContent.Add(curtains);
            SetCurtain(record, 1);
        }
    }

    /// <summary>Returns true if the cell is the highest of its column.</summary>
    public bool IsColumnTop(int x, int y) => x is >= 0 and < GridSize && lineBounds.columnTopY[x] == y;
}

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// Finds, adds, moves and removes pieces. Three things must always change together: the record of the piece, the element that shows it, and
/// the index of the piece in the cells that it covers.
/// </summary>
partial class GamePlay
{
    /// <summary>Returns the piece at a position, or null if there is no cell or no piece.</summary>
    public BoardPieceInfo? PieceAt(GridPoint place) => cellGrid[place] is { } cell ? pieces[cell.pieceIndex] : null;
    public BoardPieceInfo? PieceAt(int x, int y) => PieceAt(new(x, y));

    public BoardPieceInfo? GetPiece(int index) => pieces[index];

    public BoardElementBase? ElementOf(BoardPieceInfo piece) => pieceObjects[piece.index];

    /// <summary>Updates the picture of a piece, if it is still on the board.</summary>
    public void RefreshPieceView(int index)
    {
        if (pieces[index] is { } piece) ElementOf(piece)?.Refresh();
    }

    public bool HasPieceAt(int x, int y) => PieceAt(x, y) != null;

    public bool TryGetPieceCell(int index, out GridPoint cell)
    {
        var piece = pieces[index];
        cell = piece?.Place ?? default;
        return piece != null;
    }

    /// <summary>Returns the direction from one cell to another: left or right, unless both are in the same column.</summary>
    public static EDir GetDirection(GridPoint from, GridPoint to) =>
        to.x < from.x ? EDir.left : to.x > from.x ? EDir.right : to.y < from.y ? EDir.down : to.y > from.y ? EDir.up : EDir.none;

    // ---- finding

    public List<BoardPieceInfo> FindPiecesOfType(EItemType type, bool includeMoving, bool includeCovered, bool includeChained)
    {
        var found = new List<BoardPieceInfo>();
        foreach (var piece in pieces)
        {
            if (piece.type != type || piece.falling && !includeMoving) continue;
            if (IsIncluded(piece, includeCovered, includeChained)) found.Add(piece);
        }
        return found;
    }

    /// <summary>Returns the cubes of a colour, including those that are falling.</summary>
    public List<BoardPieceInfo> FindCubesOfColor(EColorType colour, bool includeCovered, bool includeChained)
    {
        var cubes = FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered, includeChained);
        cubes.RemoveAll(cube => cube.color != colour);
        return cubes;
    }

    /// <summary>Returns false for pieces that a search leaves out because they are covered or chained.</summary>
    bool IsIncluded(BoardPieceInfo piece, bool includeCovered, bool includeChained) =>
        cellGrid[piece.Place] is not { } cell || (includeCovered || !cell.IsCovered) && (includeChained || cell.chains == 0);

    public int CountPiecesOfType(EItemType type, bool includeMoving)
    {
        var count = 0;
        foreach (var piece in pieces)
            if (piece.type == type && (includeMoving || !piece.falling)) count++;
        return count;
    }

    // ---- adding

    /// <summary>Adds a piece to the board and creates its element.</summary>
    BoardElementBase? AddPiece(BoardPieceInfo piece, Vector2 position)
    {
        pieces.Add(piece);
        var element = CreatePieceObject(piece, mContent, position);
        pieceObjects.Add(element);
        OccupyCells(piece);
        return element;
    }

    BoardElementBase? AddPiece(BoardPieceInfo piece) => AddPiece(piece, new(piece.x * Scale_X, piece.y * Scale_Y));

    /// <summary>Creates the element of a piece. Returns null for kinds that are never shown as a piece, such as the goal "cake".</summary>
    static BoardElementBase? CreatePieceObject(BoardPieceInfo piece, Node parent, Vector2 position)
    {
        if (GamePlayItemManager.Make(piece) is not { } element) return null;
        element.Position = position;
        element.SetData(piece);                              // before it is added, since its callbacks read the record
        parent.Add(element);
        return element;
    }

    /// <summary>
    /// Creates the element for the piece of a cell, without adding the piece to the board. For the palette of the editor. A board must
    /// exist.
    /// </summary>
    public static BoardElementBase? CreatePicture(LevelCellData cell, Node parent)
    {
        var piece = GameUtils.NewItemData(cell.itemType);
        (piece.size, piece.layers, piece.counter) = (cell.size, cell.layers, cell.counter);
        (piece.color, piece.direction) = (cell.color, cell.direction);
        (piece.rocketType, piece.openState) = (cell.rocketType, cell.openState);
        var element = CreatePieceObject(piece, parent, new Vector2(-cell.size * Scale_X / 2));
        element?.Through = null;
        return element;
    }

    /// <summary>Enters a piece in all cells that it covers.</summary>
    void OccupyCells(BoardPieceInfo piece)
    {
        if (PieceShape.IsOneCell(piece.type, piece.size)) cellGrid[piece.Place]?.pieceIndex = piece.index;
        else foreach (var place in CellsOf(piece)) cellGrid[place]?.pieceIndex = piece.index;
    }

    /// <summary>Removes a piece from all cells that it covers, except from those that another piece has already taken.</summary>
    void FreeCells(BoardPieceInfo piece)
    {
        if (PieceShape.IsOneCell(piece.type, piece.size)) Free(cellGrid[piece.Place]);
        else foreach (var place in CellsOf(piece)) Free(cellGrid[place]);

        void Free(BoardCell? cell)
        {
            if (cell?.pieceIndex == piece.index) cell.pieceIndex = NullNum;
        }
    }

    /// <summary>Adds a new piece on a cell and returns its index.</summary>
    /// <param name="activatable">False for a special piece that always fires alone, and not together with those beside it.</param>
    int SpawnPieceAt(EItemType type, EColorType colour, int x, int y, bool activatable)
    {
        var piece = GameUtils.NewItemData(type);
        (piece.x, piece.y, piece.activatable) = (x, y, activatable);
        if (type == EItemType.colorBall) piece.color = colour;
        if (type == EItemType.rocket) piece.rocketType = RandomRocket();
        AssignPath(piece);
        var element = AddPiece(piece);
        element?.PlayMergeGlowAfter(0);
        element?.PlayAppear();
        Vibrate();
        return piece.index;
    }

    static ERocketType RandomRocket() => (ERocketType)Dice.Game.Below(2);

    /// <summary>Adds a virus. Hits in the current step don't affect it, since they were meant for the piece that it replaces.</summary>
    void SpawnVirusAt(int x, int y)
    {
        var virus = GameUtils.NewItemData(EItemType.virus);
        (virus.x, virus.y, virus.lastHitFrame) = (x, y, CurrentStep);
        AssignPath(virus);
        AddPiece(virus);
    }

    // ---- moving

    /// <summary>
    /// Moves the record of a piece to a cell. The caller must animate the element, and also move the piece that was on the cell.
    /// </summary>
    void MoveInto(BoardPieceInfo piece, GridPoint place)
    {
        (piece.x, piece.y) = (place.x, place.y);
        piece.falling = true;
        AssignPath(piece);
        cellGrid[place]!.pieceIndex = piece.index;
    }

    // ---- removing

    /// <summary>Removes a piece from the board. Returns its element, which the caller must animate or destroy.</summary>
    BoardElementBase? DetachPiece(BoardPieceInfo piece)
    {
        FreeCells(piece);
        var element = ElementOf(piece);
        pieces.Remove(piece);
        pieceObjects[piece.index] = null;
        status.lastShuffleMove = -1;
        return element;
    }

    /// <summary>Removes a piece, plays its effect, and counts it for the goals and the score.</summary>
    void ClearPiece(BoardPieceInfo piece, bool sendsPower)
    {
        DetachPiece(piece)?.Destroy();
        PlayElementEffect(piece, 0);
        CollectGoalItem(piece);
        if (sendsPower) SendRocketPowerFrom(piece.color, piece.GetLocalPosition(), delay: -1);
        PopBubbleAt(piece.x, piece.y);
        status.score += piece.score;
    }

    /// <summary>Removes the piece of a cell, plays its effect, and counts it for the goals and the score.</summary>
    public void RemovePieceAt(int x, int y)
    {
        if (PieceAt(x, y) is { } piece) ClearPiece(piece, sendsPower: false);
    }

    /// <summary>
    /// Removes the piece of a cell, or replaces it, for example by a booster. A chained piece isn't removed, but its chains lose a layer.
    /// If it is replaced, it loses all chains.
    /// </summary>
    /// <param name="newType">Kind of the new piece, or none to remove the old one.</param>
    /// <param name="colour">Colour of a new colour ball or, if a cube is only removed, of this cube.</param>
    /// <returns>Index of the new piece, or −1 if there is none.</returns>
    public int DamageChainsAt(int x, int y, EItemType newType, EColorType colour, bool activatable, bool countGoals)
    {
        if (cellGrid[x, y] is not { } cell) return NullNum;
        var replaces = newType != EItemType.none;
        if (cell.chains > 0)
        {
            HitLayer(cell, EItemType.chains, replaces ? cell.chains : 1);
            if (!replaces) return NullNum;
        }
        if (pieces[cell.pieceIndex] is { } piece)
        {
            if (piece.falling) return NullNum;
            DetachPiece(piece)?.Destroy();
            PlayElementEffect(piece, 0);
            if (countGoals)
            {
                CollectGoalItem(piece);
                SendRocketPowerFrom(piece.color, piece.GetLocalPosition(), delay: -1);
                ReportCleared(piece);
            }
            PopBubbleAt(x, y);
            status.score += piece.score;
        }
        if (replaces) return SpawnPieceAt(newType, colour, x, y, activatable);
        HitNeighbours(x, y, colour);
        Vibrate();
        return NullNum;
    }

    /// <summary>Adds a ball or balloon that has landed on a cell. If there is a cube on the cell, the item replaces it.</summary>
    public void ReplaceCubeWith(int x, int y, EItemType type)
    {
        if (cellGrid[x, y] == null) return;
        if (PieceAt(x, y) is { } piece)
        {
            if (piece.type != EItemType.cube)
            {
                HandleMissedTarget(type);
                return;
            }
            ClearPiece(piece, sendsPower: true);
        }
        SpawnPieceAt(type, EColorType.none, x, y, activatable: false);
    }

    /// <summary>
    /// Handles an item that can't land, because there is no cube on the cell any more. A lost ball also reduces the goal.
    /// </summary>
    void HandleMissedTarget(EItemType type)
    {
        if (type == EItemType.ball) DecreaseGoalNeed(type);
        if (!RunningGame.Current.IsInsideEditor) return;
        if (type == EItemType.balloon) Log.Error("仅在编辑器上输出，创建 气球 失败");
        if (type == EItemType.ball) Log.Error("仅在编辑器上输出，创建球失败，对应的，游戏目标数量 -1");
    }

    public void ReplacePieceWithBread(int x, int y)
    {
        if (cellGrid[x, y] == null) return;
        if (PieceAt(x, y) is { } piece) ClearPiece(piece, sendsPower: true);
        SpawnPieceAt(EItemType.bread, EColorType.none, x, y, activatable: false);
    }

    /// <summary>Shakes a piece that a colour ball or a Ferris wheel has marked.</summary>
    public void ShakePieceAt(int x, int y)
    {
        if (cellGrid[x, y] is not { chains: 0 } || PieceAt(x, y) is not { } piece) return;
        ElementOf(piece)?.StartLoopWiggle();
        Vibrate();
    }
}

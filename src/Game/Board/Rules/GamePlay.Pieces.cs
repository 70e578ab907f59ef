using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// How pieces come to the board, are found there and leave it. A piece is three things that change together:
/// its record, its element, and the cells that know its index.
/// </summary>
partial class GamePlay
{
    /// <summary>The piece on a cell, if there are both.</summary>
    public BoardPieceInfo? PieceAt(GridPoint place) => cellGrid[place] is { } cell ? pieces[cell.pieceIndex] : null;
    public BoardPieceInfo? PieceAt(int x, int y) => PieceAt(new(x, y));

    public BoardPieceInfo? GetPiece(int index) => pieces[index];

    public BoardElementBase? ElementOf(BoardPieceInfo piece) => pieceObjects[piece.index];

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

    /// <summary>Left or right before up or down.</summary>
    public static EDir GetDirection(GridPoint from, GridPoint to) =>
        to.x < from.x ? EDir.left : to.x > from.x ? EDir.right : to.y < from.y ? EDir.down : to.y > from.y ? EDir.up : EDir.none;

    // ---- finding

    public List<BoardPieceInfo> FindPiecesOfType(EItemType type, bool includeMoving, bool includeCovered, bool includeChained)
    {
        var found = new List<BoardPieceInfo>();
        foreach (var piece in pieces)
            if (piece.type == type && (includeMoving || !piece.falling) && IsWithin(piece, includeCovered, includeChained)) found.Add(piece);
        return found;
    }

    /// <summary>Moving ones included.</summary>
    public List<BoardPieceInfo> FindCubesOfColor(EColorType colour, bool includeCovered, bool includeChained)
    {
        var cubes = FindPiecesOfType(EItemType.cube, includeMoving: true, includeCovered, includeChained);
        cubes.RemoveAll(cube => cube.color != colour);
        return cubes;
    }

    bool IsWithin(BoardPieceInfo piece, bool includeCovered, bool includeChained) =>
        cellGrid[piece.Place] is not { } cell || (includeCovered || !cell.IsCovered) && (includeChained || cell.chains == 0);

    public int CountPiecesOfType(EItemType type, bool includeMoving)
    {
        var count = 0;
        foreach (var piece in pieces)
            if (piece.type == type && (includeMoving || !piece.falling)) count++;
        return count;
    }

    // ---- coming

    /// <summary>Gives it its index and its element.</summary>
    BoardElementBase? AddPiece(BoardPieceInfo piece, Vector2 position)
    {
        pieces.Add(piece);
        var element = CreatePieceObject(piece, mContent, position);
        pieceObjects.Add(element);
        Cover(piece, piece.index);
        return element;
    }

    BoardElementBase? AddPiece(BoardPieceInfo piece) => AddPiece(piece, new(piece.x * Scale_X, piece.y * Scale_Y));

    /// <summary>None for what is no piece: a layer, a goal, a combination.</summary>
    static BoardElementBase? CreatePieceObject(BoardPieceInfo piece, Node parent, Vector2 position)
    {
        if (GamePlayItemManager.Make(piece) is not { } element) return null;
        element.Position = position;
        element.SetData(piece);                              // its hooks may ask the record
        parent.Add(element);
        return element;
    }

    /// <summary>How the piece of a cell looks, for a palette: it belongs to no board. A board has to be there.</summary>
    public static BoardElementBase? CreatePicture(LevelCellData cell, Node parent)
    {
        var piece = GameUtils.NewItemData(cell.itemType);
        (piece.size, piece.layers, piece.counter) = (cell.size, cell.layers, cell.counter);
        (piece.color, piece.direction, piece.rocketType, piece.openState) = (cell.color, cell.direction, cell.rocketType, cell.openState);
        var element = CreatePieceObject(piece, parent, new Vector2(-cell.size * Scale_X / 2));
        element?.Through = null;
        return element;
    }

    /// <summary>Writes an index, or none, into the cells on which it stands.</summary>
    void Cover(BoardPieceInfo piece, int index)
    {
        if (PieceShape.IsOneCell(piece.type, piece.size)) Set(cellGrid[piece.Place]);
        else foreach (var place in CellsOf(piece)) Set(cellGrid[place]);

        void Set(BoardCell? cell)
        {
            if (cell != null && (index != NullNum || cell.pieceIndex == piece.index)) cell.pieceIndex = index;
        }
    }

    /// <summary>A new piece on a cell. Gives its index.</summary>
    /// <param name="activatable">A special piece that may be combined with its neighbours.</param>
    int SpawnPieceAt(EItemType type, EColorType colour, int x, int y, bool activatable)
    {
        var piece = GameUtils.NewItemData(type);
        (piece.x, piece.y, piece.activatable) = (x, y, activatable);
        if (type == EItemType.colorBall) piece.color = colour;
        if (type == EItemType.rocket) piece.rocketType = RandomRocket();
        FollowPath(piece);
        var element = AddPiece(piece);
        element?.PlayMergeGlowAfter(0);
        element?.PlayAppear();
        Vibrate();
        return piece.index;
    }

    static ERocketType RandomRocket() => (ERocketType)Dice.Game.Below(2);

    /// <summary>It can't be hit in the step in which it comes.</summary>
    void SpawnVirusAt(int x, int y)
    {
        var virus = GameUtils.NewItemData(EItemType.virus);
        (virus.x, virus.y, virus.lastHitFrame) = (x, y, Now);
        FollowPath(virus);
        AddPiece(virus);
    }

    // ---- moving

    /// <summary>Its record goes there; whoever calls lets the element follow. What stood there is moved in the same step.</summary>
    void MoveInto(BoardPieceInfo piece, GridPoint place)
    {
        (piece.x, piece.y) = (place.x, place.y);
        piece.falling = true;
        FollowPath(piece);
        cellGrid[place]!.pieceIndex = piece.index;
    }

    // ---- leaving

    /// <summary>Takes it off the board. Its element stays, to play its end.</summary>
    BoardElementBase? TakeOff(BoardPieceInfo piece)
    {
        Cover(piece, NullNum);
        var element = ElementOf(piece);
        pieces.Remove(piece);
        pieceObjects[piece.index] = null;
        return element;
    }

    /// <summary>Takes it off as if it were destroyed: with effect, goals and score.</summary>
    void ClearPiece(BoardPieceInfo piece, bool sendsPower)
    {
        TakeOff(piece)?.Destroy();
        PlayElementEffect(piece, 0);
        CollectGoalItem(piece);
        if (sendsPower) SendRocketPowerFrom(piece.color, piece.GetLocalPosition(), delay: -1);
        PopBubbleAt(piece.x, piece.y);
        status.score += piece.score;
    }

    public void RemovePieceAt(int x, int y)
    {
        if (PieceAt(x, y) is { } piece) ClearPiece(piece, sendsPower: false);
    }

    /// <summary>A beam of a colour ball reaches a cell. Chains take it, unless it brings something new: then they all go.</summary>
    /// <param name="newType">What takes the place of the cube, or none.</param>
    /// <returns>The index of the new piece, or −1.</returns>
    public int DamageChainsAt(int x, int y, EItemType newType, EColorType colour, bool activatable, bool countGoals)
    {
        if (cellGrid[x, y] is not { } cell) return NullNum;
        var replaces = newType != EItemType.none;
        if (cell.chains > 0)
        {
            TakeLayer(cell, EItemType.chains, replaces ? cell.chains : 1);
            if (!replaces) return NullNum;
        }
        if (pieces[cell.pieceIndex] is { } piece)
        {
            if (piece.falling) return NullNum;
            TakeOff(piece)?.Destroy();
            PlayElementEffect(piece, 0);
            if (countGoals)
            {
                CollectGoalItem(piece);
                SendRocketPowerFrom(piece.color, piece.GetLocalPosition(), delay: -1);
                TellCleared(piece);
            }
            PopBubbleAt(x, y);
            status.score += piece.score;
        }
        if (replaces) return SpawnPieceAt(newType, colour, x, y, activatable);
        HitNeighbours(x, y, colour);
        Vibrate();
        return NullNum;
    }

    /// <summary>What a launcher has thrown lands: on an empty cell, or on a cube, which goes.</summary>
    public void ReplaceCubeWith(int x, int y, EItemType type)
    {
        if (cellGrid[x, y] == null) return;
        if (PieceAt(x, y) is { } piece)
        {
            if (piece.type != EItemType.cube)
            {
                MissCube(type);
                return;
            }
            ClearPiece(piece, sendsPower: true);
        }
        SpawnPieceAt(type, EColorType.none, x, y, activatable: false);
    }

    /// <summary>A ball that is lost need not be collected.</summary>
    void MissCube(EItemType type)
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

    /// <summary>A beam has marked the piece.</summary>
    public void ShakePieceAt(int x, int y)
    {
        if (cellGrid[x, y] is not { chains: 0 } || PieceAt(x, y) is not { } piece) return;
        ElementOf(piece)?.StartLoopWiggle();
        Vibrate();
    }
}

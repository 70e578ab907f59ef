using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Rates each possible move by the share of the goals that it is likely to achieve.
/// Uses only what a player can see, and a simplified form of the rules.
/// </summary>
sealed class MoveJudge
{
    /// <summary>Value of removing an obstacle that is not part of a goal.</summary>
    const float ObstacleWorth = .003f;

    readonly GamePlay board;
    readonly Skill skill;
    readonly BoardBorder border;
    /// <summary>Value of removing the cube on a cell, because an animal above it gets closer to the bottom.</summary>
    readonly Dictionary<GridPoint, float> sinking = [];
    readonly float averageHit;

    public MoveJudge(GamePlay board, Skill skill)
    {
        (this.board, this.skill, border) = (board, skill, board.mBorder);
        FindSinkers();
        averageHit = Places(border.minX, border.maxX, border.minY, border.maxY)
            .Average(at => board.PieceAt(at) is { } piece && GamePlay.IsSimpleSpecial(piece.type) ? 0 : WorthOfBlast(at));
    }

    public readonly record struct Move(BoardPieceInfo Piece, float Worth);

    public List<Move> FindMoves()
    {
        var moves = new List<Move>();
        foreach (var group in board.tapGroups)
        {
            var pieces = group.members.ConvertAll(index => board.GetPiece(index)!);
            var free = pieces.FindAll(piece => board.cellGrid[piece.Place] is { chains: 0 });         // only these can be tapped
            if (free.Count == 0) continue;
            if (GamePlay.IsSimpleSpecial(free[0].type)) moves.AddRange(free.Select(piece => JudgeSpecials(piece, pieces)));
            else if (pieces.Count > 1) moves.Add(new(PlaceForSpecial(free), JudgeCubes(group.members, free[0].color)));
        }
        return moves;
    }

    // ---- cubes

    float JudgeCubes(List<int> members, EColorType colour)
    {
        var worth = 0f;
        var beside = new HashSet<GridPoint>();
        foreach (var index in members)
        {
            var cube = board.GetPiece(index)!;
            worth += WorthOfCube(cube.Place, colour);
            foreach (var side in Neighbours(cube))
                if (beside.Add(side)) worth += WorthFromSide(side, cube.Place, colour);
        }
        worth += skill.Saves * WorthOfSpecial(GamePlay.SpecialOf(members.Count));
        if (skill.LooksAhead) worth += .5f * WorthOfSpecial(GamePlay.SpecialOf(new FallenBoard(board).LargestGroupWithout(members)));
        return worth;
    }

    /// <summary>Chooses the cube to tap, where the special piece appears: for skilled players beside another one, or far down.</summary>
    BoardPieceInfo PlaceForSpecial(List<BoardPieceInfo> cubes) =>
        skill.LooksAhead ? cubes.MaxBy(cube => CountSpecialsBeside(cube) * GamePlay.GridSize - cube.y)! : cubes[0];

    int CountSpecialsBeside(BoardPieceInfo cube) =>
        Neighbours(cube).Count(at => board.PieceAt(at) is { } piece && GamePlay.IsSimpleSpecial(piece.type));

    static IEnumerable<GridPoint> Neighbours(BoardPieceInfo piece) => GridPoint.Sides.Select(side => piece.Place + side);

    float WorthOfCube(GridPoint at, EColorType colour)
    {
        var cell = board.cellGrid[at]!;
        if (cell.chains > 0) return Need(EItemType.chains, EColorType.none) + ObstacleWorth;
        return Need(EItemType.cube, colour) + cell.bubble * Need(EItemType.bubble, EColorType.none) + sinking.GetValueOrDefault(at);
    }

    float WorthFromSide(GridPoint at, GridPoint from, EColorType colour)
    {
        if (board.cellGrid[at] is not { curtain: 0 } cell) return 0;
        if (cell.TopLayer is EItemType.cage or EItemType.grass) return Need(cell.TopLayer, EColorType.none) + ObstacleWorth;
        if (cell.chainNet > 0 || board.GetPiece(cell.pieceIndex) is not { } piece) return 0;
        return piece.Has(PieceTraits.Machine) || GamePlay.IsHitBy(piece, colour, GamePlay.GetDirection(at, from)) ? WorthOfHit(piece) : 0;
    }

    // ---- special pieces

    Move JudgeSpecials(BoardPieceInfo tapped, List<BoardPieceInfo> fired) =>
        new(tapped, Reach(tapped, fired).Distinct().Sum(WorthOfBlast) - .8f * skill.Saves * fired.Sum(piece => WorthOfSpecial(piece.type)));

    /// <summary>Cells that are hit when this special piece is fired together with those beside it.</summary>
    IEnumerable<GridPoint> Reach(BoardPieceInfo tapped, List<BoardPieceInfo> fired)
    {
        int balls = Count(EItemType.colorBall), bombs = Count(EItemType.bomb), rockets = Count(EItemType.rocket);
        var (x, y) = (tapped.x, tapped.y);
        return (balls, bombs, rockets) switch
        {
            ( > 1, _, _) => Places(border.minX, border.maxX, border.minY, border.maxY),
            (1, 0, 0) => CubesOf(tapped.color),
            (1, _, _) => CubesOf(fired.Find(static piece => piece.type == EItemType.colorBall)!.color).SelectMany(CellsOfChangedCube),
            (0, > 1, _) => GamePlay.CellsAround(x, y, 3),
            (0, 1, > 0) => Places(border.minX, border.maxX, y - 1, y + 1).Concat(Places(x - 1, x + 1, border.minY, border.maxY)),
            (0, 1, 0) => GamePlay.CellsAround(x, y, 1),
            (0, 0, 1) => board.CellsOfLine(x, y, tapped.rocketType),
            _ => board.CellsOfLine(x, y, ERocketType.horizontal).Concat(board.CellsOfLine(x, y, ERocketType.vertical)),
        };

        int Count(EItemType type) => fired.Count(piece => piece.type == type);

        // the colour ball turns each cube of its colour into the other special piece, a bomb or a rocket
        IEnumerable<GridPoint> CellsOfChangedCube(GridPoint cube) =>
            bombs > 0 ? GamePlay.CellsAround(cube.x, cube.y, 1) : board.CellsOfLine(cube.x, cube.y, (ERocketType)(cube.x % 2));
    }

    IEnumerable<GridPoint> CubesOf(EColorType colour) =>
        board.FindCubesOfColor(colour, includeCovered: false, includeChained: true).Select(static cube => cube.Place);

    /// <summary>Value of a special piece for later moves.</summary>
    float WorthOfSpecial(EItemType type) =>
        averageHit * type switch { EItemType.rocket => 9, EItemType.bomb => 10, EItemType.colorBall => 18, _ => 0 };

    float WorthOfBlast(GridPoint at)
    {
        if (board.cellGrid[at] is not { curtain: 0 } cell) return 0;
        if (cell.TopLayer is not EItemType.none and var layer) return Need(layer, EColorType.none) + ObstacleWorth;
        if (board.GetPiece(cell.pieceIndex) is not { } piece) return 0;
        if (piece.type == EItemType.cube) return WorthOfCube(at, piece.color);
        if (GamePlay.IsSimpleSpecial(piece.type)) return WorthOfSpecial(piece.type);
        return piece.takesDirectHits || piece.Has(PieceTraits.Machine) ? WorthOfHit(piece) / (piece.size * piece.size) : 0;
    }

    // ---- goals

    float WorthOfHit(BoardPieceInfo piece)
    {
        // a product counts half, because it still has to be collected
        if (ProductOf(piece.type) is not EItemType.none and var product) return .5f * Need(product, EColorType.none) + ObstacleWorth;

        var (type, colour) = piece.Kind.GoalOf(piece.color);
        var hits = piece.Kind.HitMode == PieceHitMode.destroy ? Math.Max(1, piece.layers) : 1;
        return Need(type, colour) / hits + ObstacleWorth;
    }

    /// <summary>Product of a piece that produces others. Goals count the products, not the piece itself.</summary>
    static EItemType ProductOf(EItemType type) => type switch
    {
        EItemType.breadMachine => EItemType.bread,
        EItemType.bubbleCannon_left or EItemType.bubbleCannon_right => EItemType.bubble,
        EItemType.balloonLauncher_left or EItemType.balloonLauncher_right => EItemType.balloon,
        EItemType.ball_basket => EItemType.ball,
        _ => EItemType.none,
    };

    /// <summary>Share of all goals that one more piece of this type and colour achieves.</summary>
    float Need(EItemType type, EColorType colour)
    {
        var need = 0f;
        foreach (var goal in board.mTargetList) need += ShareOf(goal);
        foreach (var block in board.subGoalGroups)
            if (block != null)
                foreach (var goal in block.goals) need += ShareOf(goal);
        return need;

        float ShareOf(LevelTarget goal)
        {
            var isNeeded = goal.itemType == type && goal.color == colour && goal.collected < goal.required;
            return isNeeded ? 1f / goal.required : 0;
        }
    }

    void FindSinkers()
    {
        foreach (var piece in board.pieces)
        {
            if (!piece.Has(PieceTraits.Arrives) || Need(piece.Kind.Goal, EColorType.none) is not (> 0 and var need)) continue;
            var bottom = board.lineBounds.columnBottomY[piece.x];
            foreach (var below in Places(piece.x, piece.x + piece.size - 1, bottom, piece.y - 1))
                sinking[below] = sinking.GetValueOrDefault(below) + need / (piece.y - bottom);
        }
    }

    static IEnumerable<GridPoint> Places(int fromX, int toX, int fromY, int toY)
    {
        for (var x = fromX; x <= toX; x++)
            for (var y = fromY; y <= toY; y++) yield return new(x, y);
    }
}

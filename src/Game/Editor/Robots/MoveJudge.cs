using Cubegrove.Game.Board;
namespace Cubegrove.Game.Editor;

/// <summary>
/// Rates the possible moves for a robot. The worth of a move is the share of the level's goals that it is expected to achieve. The robot
/// knows only what a player can see, and a simplified form of the rules.
/// </summary>
sealed class MoveJudge
{
    /// <summary>Worth of hitting an obstacle that is not part of a goal.</summary>
    const float ObstacleWorth = .003f;

    readonly GamePlay board;
    readonly Skill skill;
    readonly BoardBorder border;
    /// <summary>Additional worth of removing the cube on a cell, for cells below an animal that must reach the bottom.</summary>
    readonly Dictionary<GridPoint, float> worthBelowAnimals = [];
    /// <summary>Average worth of blasting a cell.</summary>
    readonly float averageBlast;

    public MoveJudge(GamePlay board, Skill skill)
    {
        (this.board, this.skill, border) = (board, skill, board.mBorder);
        FindCellsBelowAnimals();
        averageBlast = Places(border.minX, border.maxX, border.minY, border.maxY)
            .Average(at => board.PieceAt(at) is { } piece && GamePlay.IsSimpleSpecial(piece.type) ? 0 : WorthOfBlast(at));
    }

    public readonly record struct Move(BoardPieceInfo Piece, float Worth);

    public List<Move> FindMoves()
    {
        var moves = new List<Move>();
        foreach (var group in board.tapGroups)
        {
            var pieces = group.members.ConvertAll(index => board.GetPiece(index)!);
            var free = pieces.FindAll(piece => board.cellGrid[piece.Place] is { chains: 0 });         // chained cubes can't be tapped
            if (free.Count == 0) continue;
            if (GamePlay.IsSimpleSpecial(free[0].type)) moves.AddRange(free.Select(piece => JudgeSpecials(piece, pieces)));
            else if (pieces.Count > 1) moves.Add(new(ChooseCube(free), JudgeCubes(group.members, free[0].color)));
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
        worth += skill.SpecialsValue * WorthOfSpecial(GamePlay.SpecialOf(members.Count));
        if (skill.LooksAhead) worth += .5f * WorthOfSpecial(GamePlay.SpecialOf(new FallenBoard(board).LargestGroupWithout(members)));
        return worth;
    }

    /// <summary>
    /// Chooses the cube of a group to tap. The new special piece appears on its cell, so skilled players prefer a cell beside another
    /// special piece, or one far down.
    /// </summary>
    BoardPieceInfo ChooseCube(List<BoardPieceInfo> cubes) =>
        skill.LooksAhead ? cubes.MaxBy(cube => CountSpecialsBeside(cube) * GamePlay.GridSize - cube.y)! : cubes[0];

    int CountSpecialsBeside(BoardPieceInfo cube) =>
        Neighbours(cube).Count(at => board.PieceAt(at) is { } piece && GamePlay.IsSimpleSpecial(piece.type));

    static IEnumerable<GridPoint> Neighbours(BoardPieceInfo piece) => GridPoint.Sides.Select(side => piece.Place + side);

    float WorthOfCube(GridPoint at, EColorType colour)
    {
        var cell = board.cellGrid[at]!;
        if (cell.chains > 0) return ShareOfGoals(EItemType.chains, EColorType.none) + ObstacleWorth;
        return ShareOfGoals(EItemType.cube, colour)
            + cell.bubble * ShareOfGoals(EItemType.bubble, EColorType.none)
            + worthBelowAnimals.GetValueOrDefault(at);
    }

    float WorthFromSide(GridPoint at, GridPoint from, EColorType colour)
    {
        if (board.cellGrid[at] is not { curtain: 0 } cell) return 0;
        if (cell.TopLayer is EItemType.cage or EItemType.grass) return ShareOfGoals(cell.TopLayer, EColorType.none) + ObstacleWorth;
        if (cell.chainNet > 0 || board.GetPiece(cell.pieceIndex) is not { } piece) return 0;
        return piece.Has(PieceTraits.Machine) || GamePlay.IsHitBy(piece, colour, GamePlay.GetDirection(at, from)) ? WorthOfHit(piece) : 0;
    }

    // ---- special pieces

    Move JudgeSpecials(BoardPieceInfo tapped, List<BoardPieceInfo> fired) =>
        new(tapped, Reach(tapped, fired).Distinct().Sum(WorthOfBlast)
            - .8f * skill.SpecialsValue * fired.Sum(piece => WorthOfSpecial(piece.type)));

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

    /// <summary>Worth of having a special piece for a later move.</summary>
    float WorthOfSpecial(EItemType type) =>
        averageBlast * type switch { EItemType.rocket => 9, EItemType.bomb => 10, EItemType.colorBall => 18, _ => 0 };

    float WorthOfBlast(GridPoint at)
    {
        if (board.cellGrid[at] is not { curtain: 0 } cell) return 0;
        if (cell.TopLayer is not EItemType.none and var layer) return ShareOfGoals(layer, EColorType.none) + ObstacleWorth;
        if (board.GetPiece(cell.pieceIndex) is not { } piece) return 0;
        if (piece.type == EItemType.cube) return WorthOfCube(at, piece.color);
        if (GamePlay.IsSimpleSpecial(piece.type)) return WorthOfSpecial(piece.type);
        return piece.takesDirectHits || piece.Has(PieceTraits.Machine) ? WorthOfHit(piece) / (piece.size * piece.size) : 0;
    }

    // ---- goals

    float WorthOfHit(BoardPieceInfo piece)
    {
        // half of the goal's share, because the product still has to be collected
        if (ProductOf(piece.type) is not EItemType.none and var product)
            return .5f * ShareOfGoals(product, EColorType.none) + ObstacleWorth;

        var (type, colour) = piece.Kind.GoalOf(piece.color);
        var hits = piece.Kind.HitMode == PieceHitMode.destroy ? Math.Max(1, piece.layers) : 1;
        return ShareOfGoals(type, colour) / hits + ObstacleWorth;
    }

    /// <summary>Returns what a machine produces, or none. Goals count these products, not the machine.</summary>
    static EItemType ProductOf(EItemType type) => type switch
    {
        EItemType.breadMachine => EItemType.bread,
        EItemType.bubbleCannon_left or EItemType.bubbleCannon_right => EItemType.bubble,
        EItemType.balloonLauncher_left or EItemType.balloonLauncher_right => EItemType.balloon,
        EItemType.ball_basket => EItemType.ball,
        _ => EItemType.none,
    };

    /// <summary>Returns the share of the goals that one more piece of this type and colour achieves.</summary>
    float ShareOfGoals(EItemType type, EColorType colour)
    {
        var share = 0f;
        foreach (var goal in board.mTargetList) share += ShareOf(goal);
        foreach (var block in board.subGoalGroups)
            if (block != null)
                foreach (var goal in block.goals) share += ShareOf(goal);
        return share;

        float ShareOf(LevelTarget goal)
        {
            var isNeeded = goal.itemType == type && goal.color == colour && goal.collected < goal.required;
            return isNeeded ? 1f / goal.required : 0;
        }
    }

    void FindCellsBelowAnimals()
    {
        foreach (var piece in board.pieces)
        {
            if (!GamePlay.MustComeDown(piece) || ShareOfGoals(piece.Kind.Goal, EColorType.none) is not (> 0 and var share)) continue;
            var bottom = board.lineBounds.columnBottomY[piece.x];
            foreach (var below in Places(piece.x, piece.x + piece.size - 1, bottom, piece.y - 1))
                worthBelowAnimals[below] = worthBelowAnimals.GetValueOrDefault(below) + share / (piece.y - bottom);
        }
    }

    static IEnumerable<GridPoint> Places(int fromX, int toX, int fromY, int toY)
    {
        for (var x = fromX; x <= toX; x++)
            for (var y = fromY; y <= toY; y++) yield return new(x, y);
    }
}

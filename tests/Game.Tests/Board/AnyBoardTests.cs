using System.Numerics;
namespace Cubegrove.Game.Tests.Board;

/// <summary>
/// Plays random boards with all kinds of pieces. When a board comes to rest, it must have no gaps, each cell must know its piece, and there
/// must be enough pieces left for the goals.
/// </summary>
public sealed class AnyBoardTests
{
    const int Size = 9, Moves = 50, LargePieces = 5;

    static readonly PieceKind[] Kinds =
    [
        .. Enum.GetValues<EItemType>()
            .Select(PieceKinds.Of)
            .Where(static kind => kind is { Code: not "", Type: not EItemType.timeBomb }),
    ];
    static readonly PieceKind[] Small = [.. Kinds.Where(static kind => kind.Size == 1 && !PieceShape.IsLong(kind.Type))];
    static readonly PieceKind[] Large = [.. Kinds.Except(Small)];
    static readonly string[] Covers = ["()", "[]", "==", "\"\"", "%%"];

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 20)];

    [Theory, MemberData(nameof(Seeds))]
    public void Random_boards_come_to_rest_in_a_valid_state(int seed)
    {
        var dice = new Dice((ulong)seed);
        using var game = TestGame.Start((ulong)seed);
        Play(game, dice, moves: dice.Below(10));             // the next level starts while pieces of this one are still moving
        Play(game, dice, Moves);
        game.Settle();

        Assert.Equal((0, 0, 0), (game.Status.busyCount, game.Status.settleHoldCount, game.Status.movingPieces));
        foreach (var piece in game.Board.pieces)
        {
            Assert.Same(piece, game.Board.PieceAt(piece.x, piece.y));
            var drawnAt = game.Board.ElementOf(piece)!.Position;
            var place = new Vector2(piece.x * GamePlay.Scale_X, piece.y * GamePlay.Scale_Y);
            Assert.True(Vector2.Distance(drawnAt, place) < .001f, $"The {piece.type} of {place} is drawn at {drawnAt}.");
        }
        foreach (var cell in Cells(game))
            Assert.Equal(
                (0, game.Board.GetPiece(cell.pieceIndex) is { } piece && PieceShape.IsIceBreaker(piece.type)),
                (cell.lockA, cell.lockB > 0));
        foreach (var path in game.Status.fallPaths) Assert.False(game.Board.cellGrid[path[0]]!.IsFree, "Nothing drops in.");
        foreach (var goal in game.Board.mTargetList)
            Assert.True(
                goal.collected + Left(game, goal) >= goal.required,
                $"{goal.required} {goal.color} {goal.itemType} are needed, {goal.collected} collected, {Left(game, goal)} left.");
    }

    static void Play(TestGame game, Dice dice, int moves)
    {
        while (!Begin(game, dice)) { }
        GamePlay.OpenOverlayLayers();
        AddGoals(game, dice);

        for (var tap = 0; game.Status.movesUsed < moves && tap < 20 * moves; tap++)
        {
            if (dice.Below(9) == 0) game.Status.selectedBooster = InLevelBoosterKind.rocket_cross + dice.Below(2);
            if (dice.Below(12) == 0) game.Hit(dice.Below(Size), dice.Below(Size));
            game.Tap(dice.Below(Size), dice.Below(Size));
            var steps = dice.Below(3) == 0 ? dice.Below(30) : 3600;
            for (; steps > 0 && !game.Board.IsAtRest; steps--) game.Step();
        }
    }

    /// <summary>
    /// Starts a random level. Returns false if <see cref="LevelCheck"/> refuses it, for example because of curtains over a gap.
    /// </summary>
    static bool Begin(TestGame game, Dice dice)
    {
        var (board, more) = dice.Below(3) == 0
            ? (AnyCubes(Size, dice), $"below:\n{AnyCubes(dice.Below(9), dice)}")
            : (WithGapsAndTeleports(AnyRows(dice), dice),
                $"drops: r 50, y 50, b 50, {Any(Small, dice)} 9\n{AnyCurtains(dice)}\nabove:\n{AnyRow(dice)}");
        try { game.Level(board, moves: 999, goals: "cube orange 999", more: more); }
        catch (FormatException) { return false; }
        return true;
    }

    static IEnumerable<BoardCell> Cells(TestGame game) =>
        Enumerable.Range(0, Size * Size).Select(place => game.Cell(place % Size, place / Size)).OfType<BoardCell>();

    // ---- random levels

    /// <summary>Random rows for a board that scrolls. It only contains pieces that fall, because others would prevent scrolling.</summary>
    static string AnyCubes(int rows, Dice dice)
    {
        return string.Join('\n', Enumerable.Range(0, rows).Select(_ => Row()));

        string Row() => string.Join(' ', Enumerable.Range(0, Size).Select(_ => dice.Below(20) == 0 ? "ba" : AnyColour(dice)));
    }

    static string AnyColour(Dice dice) => $"{"yrb"[dice.Below(3)]}";

    static string AnyRow(Dice dice) => string.Join(' ', Enumerable.Range(0, Size).Select(_ => dice.Below(4) == 0 ? "_" : AnyCell(dice)));

    /// <summary>Replaces some cubes by gaps and by teleports from the upper half into the lower half.</summary>
    static string WithGapsAndTeleports(string board, Dice dice)
    {
        var rows = board.Split('\n').Select(static row => row.Split(' ')).ToArray();
        for (var gaps = dice.Below(5); gaps > 0; gaps--) Change(0, Size, static _ => ".");
        for (var teleport = dice.Below(3); teleport > 0; teleport--)
        {
            Change(0, Size / 2, cube => $"{cube}@in{teleport}");
            Change(Size / 2, Size, cube => $"{cube}@out{teleport}");
        }
        return string.Join('\n', rows.Select(static row => string.Join(' ', row)));

        void Change(int from, int to, Func<string, string> change)
        {
            var (x, y) = (dice.Below(Size), from + dice.Below(to - from));
            if (rows[y][x] is "y" or "r" or "b") rows[y][x] = change(rows[y][x]);
        }
    }

    /// <summary>Random rows with a few large pieces.</summary>
    static string AnyRows(Dice dice)
    {
        var cells = new string?[Size, Size];
        for (var tries = 0; tries < LargePieces; tries++)
        {
            var kind = Large[dice.Below(Large.Length)];
            var (x, y, hits, direction) = (dice.Below(Size), dice.Below(Size), 2, EDir.up + dice.Below(4));
            GridPoint[] covered = [.. PieceShape.Cells(kind.Type, x, y, kind.Size, hits, direction)];
            if (covered.Any(cell => cell.x is < 0 or >= Size || cell.y is < 0 or >= Size || cells[cell.x, cell.y] != null)) continue;
            foreach (var cell in covered) cells[cell.x, cell.y] = "_";
            cells[x, y] = kind.Code;
            if (PieceShape.IsLong(kind.Type)) cells[x, y] += $"{hits}";
            if (kind.Type == EItemType.big_rocket) cells[x, y] += $"{" ^>v<"[(int)direction]}{AnyColour(dice)}";
        }
        return string.Join('\n', Enumerable.Range(1, Size).Select(Row));

        string Row(int row) => string.Join(' ', Enumerable.Range(0, Size).Select(x => cells[x, Size - row] ?? AnyCell(dice)));
    }

    static string AnyCell(Dice dice)
    {
        var piece = dice.Below(4) > 0 ? AnyColour(dice) : Any(Small, dice);
        return dice.Below(8) > 0 ? piece : Covers[dice.Below(Covers.Length)] is var cover ? cover[0] + piece + cover[1] : "";
    }

    /// <summary>Code of a random piece, in red if the kind has colours.</summary>
    static string Any(PieceKind[] kinds, Dice dice)
    {
        var kind = kinds[dice.Below(kinds.Length)];
        var hasColours = kind is { Type: EItemType.colorBall }
            or { GoalColour: GoalColour.Any or GoalColour.AnyIfColoured, Colours: [] };
        return hasColours ? kind.Code + "r" : kind.Code;
    }

    static string AnyCurtains(Dice dice) =>
        dice.Below(2) == 0 ? "" : $"curtains: 2x3 at {dice.Below(Size - 1)} {dice.Below(Size - 2)}, cube red 5";

    // ---- goals that require exactly the pieces of the level

    static void AddGoals(TestGame game, Dice dice)
    {
        var goals = new HashSet<(EItemType, EColorType)>();
        foreach (var piece in game.Board.pieces)
        {
            var kind = PieceKinds.Of(piece.type);
            var isMachine = (kind.Traits & PieceTraits.Machine) != 0;
            var isCommon = piece.type is EItemType.cube or EItemType.gold_element or EItemType.rocket or EItemType.bomb;
            if (kind.Icon != "" && !isMachine && !isCommon) goals.Add(kind.GoalOf(piece.color));
        }
        foreach (var layer in (ReadOnlySpan<EItemType>)[EItemType.cage, EItemType.chains, EItemType.grass, EItemType.chainNet])
            goals.Add((layer, EColorType.none));

        (EItemType Type, EColorType Colour)[] all = [.. goals];
        dice.Shuffle(all);
        foreach (var (type, colour) in all.Take(3))
        {
            var goal = new LevelTarget { itemType = type, color = colour };
            goal.required = Left(game, goal);
            game.Board.mTargetList.Add(goal);
        }
    }

    /// <summary>Number of items for a goal that the level still contains.</summary>
    static int Left(TestGame game, LevelTarget goal)
    {
        if (goal.itemType == EItemType.cube) return int.MaxValue / 2;
        var isLayer = goal.itemType is EItemType.cage or EItemType.chains or EItemType.grass or EItemType.chainNet;
        var left = isLayer ? Cells(game).Count(cell => cell.Layer(goal.itemType) > 0) : 0;
        foreach (var piece in game.Board.pieces) left += UnitsFor(goal, piece);
        return left + game.Status.presetDrops.Sum(piece => UnitsFor(goal, piece));
    }

    static int UnitsFor(LevelTarget goal, BoardPieceInfo piece) =>
        PieceKinds.Of(piece.type).GoalOf(piece.color) == (goal.itemType, goal.color) ? UnitsIn(piece) : 0;

    static int UnitsIn(BoardPieceInfo piece)
    {
        if (piece.hitMode != PieceHitMode.special || PieceShape.IsIceBreaker(piece.type)) return 1;
        return piece.ColoursLeft?.Count(static colour => colour != EColorType.none)
            ?? Math.Min(piece.layers, PieceKinds.Of(piece.type).SlotsForBlasts);
    }

    /// <summary>In a tall window, small boards are larger and the goals are further away. Flights must still take equally long.</summary>
    [Theory]
    [InlineData(true, 720, 1280)]
    [InlineData(false, 1080, 2400)]
    [InlineData(false, 1920, 1080)]
    public void The_result_of_a_level_does_not_depend_on_drawing_or_window_size(bool isDrawn, int width, int height)
    {
        Assert.Equal(Play(isDrawn: false, 720, 1280), Play(isDrawn, width, height));

        static string Play(bool isDrawn, int width, int height)
        {
            using var game = TestGame.Start(seed: 5);
            game.Screen.Resize(width, height);
            game.Level("""
                b  y  b   b y   _   _
                y  g  y   g b   dh  _
                pb g  g   y b   r   b
                r  r  y   g _   _   b
                b  y  b   b dh  _   g
                r  r  r   r r   b   b
                ro bo cbb b rb1 g   g
                bm r  b   b to  bs  c<
                r  r  b   b g   bx2 r
                """, moves: 99, goals: "bubble 99, cube red 99, pencil 99, dieHanTa red 2");
            GamePlay.OpenOverlayLayers();
            PanelHelper.ShowPanel<GameWindow>();
            var inFlight = new List<int>();
            var list = isDrawn ? new DrawList(game.Running.Assets.Letters) : null;
            for (var step = 0; step < 600; step++)
            {
                if (step % 40 == 0) game.Tap(step / 40 % 7, step / 80 % 3);
                else game.Step();
                if (list != null) game.Screen.FillDrawList(list);
                inFlight.Add(game.Screen.All<BoardOverlay>().Sum(static overlay => overlay.InFlight));
            }
            var nextRandom = Dice.Game.Below(int.MaxValue);
            return $"{game.BoardText}\n{string.Join(' ', inFlight)}\n{game.Status.score} points, next random number {nextRandom}";
        }
    }
}

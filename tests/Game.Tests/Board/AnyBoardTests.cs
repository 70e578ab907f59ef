using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Tests.Board;

/// <summary>Boards full of everything, played at random: whatever comes together, the board comes to rest, knows its pieces and loses none that a goal needs.</summary>
public sealed class AnyBoardTests
{
    const int Size = 9, Moves = 50, LargePieces = 5;

    static readonly PieceKind[] Kinds = [.. Enum.GetValues<EItemType>().Select(PieceKinds.Of).Where(static kind => kind is { Code: not "", Type: not EItemType.timeBomb })];
    static readonly PieceKind[] Small = [.. Kinds.Where(static kind => kind.Size == 1 && !IsLong(kind.Type))];
    static readonly PieceKind[] Large = [.. Kinds.Except(Small)];
    static readonly string[] Covers = ["()", "[]", "==", "\"\"", "%%"];

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 20)];

    [Theory, MemberData(nameof(Seeds))]
    public void Any_board_plays_on(int seed)
    {
        var dice = new Dice((ulong)seed);
        using var game = TestGame.Start((ulong)seed);
        game.Level(AnyPicture(dice), moves: 999, goals: "cube orange 999", more: $"drops: r 50, y 50, b 50, {Any(Small, dice)} 9\n{AnyCurtains(dice)}");
        GamePlay.OpenOverlayLayers();
        AddGoals(game, dice);

        for (var tap = 0; game.Status.movesUsed < Moves && tap < 20 * Moves; tap++)
        {
            if (dice.Below(9) == 0) game.Status.selectedBooster = InLevelBoosterKind.rocket_cross + dice.Below(2);
            if (dice.Below(12) == 0) game.Hit(dice.Below(Size), dice.Below(Size));
            game.Tap(dice.Below(Size), dice.Below(Size));
            var steps = dice.Below(3) == 0 ? dice.Below(30) : 3600;
            for (; steps > 0 && !game.Board.IsAtRest; steps--) game.Step();
        }
        game.Settle();

        Assert.Equal((0, 0, 0), (game.Status.busyCount, game.Status.settleHoldCount, game.Status.movingPieces));
        foreach (var piece in game.Board.pieces)
        {
            Assert.Same(piece, game.Board.PieceAt(piece.x, piece.y));
            Assert.Equal(piece.y * GamePlay.Scale_Y, game.Board.ElementOf(piece)!.Position.Y, tolerance: .001f);
        }
        foreach (var cell in Cells(game)) Assert.Equal((0, game.Board.GetPiece(cell.pieceIndex) is { } piece && PieceShape.IsIceBreaker(piece.type)), (cell.lockA, cell.lockB > 0));
        foreach (var goal in game.Board.mTargetList) Assert.True(goal.collected + Left(game, goal) >= goal.required, $"{goal.required} {goal.color} {goal.itemType} are needed, {goal.collected} collected, {Left(game, goal)} left.");
    }

    static IEnumerable<BoardCell> Cells(TestGame game) => Enumerable.Range(0, Size * Size).Select(place => game.Cell(place % Size, place / Size));

    // ---- any level

    static bool IsLong(EItemType type) => type == EItemType.big_rocket || PieceShape.IsIceBreaker(type);

    static string AnyPicture(Dice dice)
    {
        var cells = new string?[Size, Size];
        for (var tries = 0; tries < LargePieces; tries++)
        {
            var (kind, x, y, hits, direction) = (Large[dice.Below(Large.Length)], dice.Below(Size), dice.Below(Size), 2, EDir.up + dice.Below(4));
            GridPoint[] covered = [.. PieceShape.Cells(kind.Type, x, y, kind.Size, hits, direction)];
            if (covered.Any(cell => cell.x is < 0 or >= Size || cell.y is < 0 or >= Size || cells[cell.x, cell.y] != null)) continue;
            foreach (var cell in covered) cells[cell.x, cell.y] = "_";
            cells[x, y] = kind.Code + (IsLong(kind.Type) ? $"{hits}" : "") + (kind.Type == EItemType.big_rocket ? $"{" ^>v<"[(int)direction]}{"yrb"[dice.Below(3)]}" : "");
        }
        return string.Join('\n', Enumerable.Range(1, Size).Select(row => string.Join(' ', Enumerable.Range(0, Size).Select(x => cells[x, Size - row] ?? AnyCell(dice)))));
    }

    static string AnyCell(Dice dice)
    {
        var piece = dice.Below(4) > 0 ? "yrb"[dice.Below(3)].ToString() : Any(Small, dice);
        return dice.Below(8) > 0 ? piece : Covers[dice.Below(Covers.Length)] is var cover ? cover[0] + piece + cover[1] : "";
    }

    /// <summary>Red, if it comes in colours.</summary>
    static string Any(PieceKind[] kinds, Dice dice) => kinds[dice.Below(kinds.Length)] is var kind && kind is { Type: EItemType.colorBall } or { GoalColour: GoalColour.Any or GoalColour.AnyIfColoured, Colours: [] } ? kind.Code + "r" : kind.Code;

    static string AnyCurtains(Dice dice) => dice.Below(2) == 0 ? "" : $"curtains: 2x3 at {dice.Below(Size - 1)} {dice.Below(Size - 2)}, cube red 5";

    // ---- goals that the level can just meet

    static void AddGoals(TestGame game, Dice dice)
    {
        var goals = new HashSet<(EItemType, EColorType)>();
        foreach (var piece in game.Board.pieces)
            if (PieceKinds.Of(piece.type) is { Icon: not "" } kind && (kind.Traits & PieceTraits.Machine) == 0 && piece.type is not (EItemType.cube or EItemType.gold_element or EItemType.rocket or EItemType.bomb))
                goals.Add(kind.GoalOf(piece.color));
        foreach (var layer in (ReadOnlySpan<EItemType>)[EItemType.cage, EItemType.chains, EItemType.grass, EItemType.chainNet]) goals.Add((layer, EColorType.none));

        (EItemType Type, EColorType Colour)[] all = [.. goals];
        dice.Shuffle(all);
        foreach (var (type, colour) in all.Take(3))
        {
            var goal = new LevelTarget { itemType = type, color = colour };
            goal.required = Left(game, goal);
            game.Board.mTargetList.Add(goal);
        }
    }

    static int Left(TestGame game, LevelTarget goal)
    {
        if (goal.itemType == EItemType.cube) return int.MaxValue / 2;
        var left = goal.itemType is EItemType.cage or EItemType.chains or EItemType.grass or EItemType.chainNet ? Cells(game).Count(cell => cell.Layer(goal.itemType) > 0) : 0;
        foreach (var piece in game.Board.pieces)
            if (PieceKinds.Of(piece.type).GoalOf(piece.color) == (goal.itemType, goal.color)) left += ThingsIn(piece);
        return left;
    }

    static int ThingsIn(BoardPieceInfo piece) => piece.hitMode != PieceHitMode.special || PieceShape.IsIceBreaker(piece.type) ? 1
        : piece.ColoursLeft?.Count(static colour => colour != EColorType.none) ?? Math.Min(piece.layers, PieceKinds.Of(piece.type).SlotsForBlasts);

    /// <summary>Also when the window is so tall that a small board is enlarged, and the goals stand further away.</summary>
    [Theory]
    [InlineData(true, 720, 1280)]
    [InlineData(false, 1080, 2400)]
    [InlineData(false, 1920, 1080)]
    public void A_board_is_the_same_whether_somebody_looks_or_not_and_in_any_window(bool looks, int width, int height)
    {
        Assert.Equal(Play(looks: false, 720, 1280), Play(looks, width, height));

        static string Play(bool looks, int width, int height)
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
            var list = looks ? new DrawList(game.Running.Assets.Letters) : null;
            for (var step = 0; step < 600; step++)
            {
                if (step % 40 == 0) game.Tap(step / 40 % 7, step / 80 % 3);
                else game.Step();
                if (list != null) game.Screen.Show(list);
                inFlight.Add(game.Screen.All<BoardOverlay>().Sum(static overlay => overlay.InFlight));
            }
            return $"{game.Picture}\n{string.Join(' ', inFlight)}\n{game.Status.score} points, {Dice.Game.Below(int.MaxValue)} comes next";
        }
    }
}

using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tests.Board;

/// <summary>Boards full of everything, played at random: whatever comes together, the board comes to rest and knows its pieces.</summary>
public sealed class AnyBoardTests
{
    const int Size = 8;

    static readonly string[] Codes = [.. Enum.GetValues<EItemType>().Select(PieceKinds.Of)
        .Where(kind => kind is { Code: not "", Size: 1, Type: not EItemType.big_rocket } && !PieceShape.IsIceBreaker(kind.Type)).Select(kind => kind.Code + "r")];
    static readonly string[] Covers = ["()", "[]", "==", "\"\"", "%%"];

    [Theory, MemberData(nameof(Seeds))]
    public void Any_board_plays_on(int seed)
    {
        var dice = new Dice((ulong)seed);
        using var game = TestGame.Start((ulong)seed);
        game.Level(string.Join('\n', Enumerable.Range(0, Size).Select(_ => string.Join(' ', Enumerable.Range(0, Size).Select(_ => AnyCell(dice))))),
            moves: 99, goals: "cube orange 99, virus 99", more: $"drops: r 50, y 50, b 50, {Codes[dice.Below(Codes.Length)]} 9, {Codes[dice.Below(Codes.Length)]} 9");
        for (var tap = 0; tap < 60 && !game.Status.endWindowShown; tap++)
        {
            if (dice.Below(9) == 0) game.Status.selectedBooster = InLevelBoosterKind.rocket_cross + dice.Below(2);
            game.Tap(dice.Below(Size), dice.Below(Size));
            if (dice.Below(3) == 0) game.Step(dice.Below(30));
            else game.Settle();
        }
        game.Settle();

        Assert.Equal((0, 0, 0), (game.Status.busyCount, game.Status.settleHoldCount, game.Status.movingPieces));
        foreach (var piece in game.Board.pieces)
        {
            Assert.Same(piece, game.Board.PieceAt(piece.x, piece.y));
            Assert.Equal(piece.y * GamePlay.Scale_Y, game.Board.ElementOf(piece)!.Position.Y, tolerance: .001f);
        }
    }

    [Fact]
    public void A_board_is_the_same_whether_somebody_looks_or_not()
    {
        Assert.Equal(Play(looks: false), Play(looks: true));

        static string Play(bool looks)
        {
            using var game = TestGame.Start(seed: 5);
            game.Level("""
                r  r  r   r r b   b
                ro bo cbb b g g   g
                r  r  b   b g bx2 r
                """, moves: 99);
            var list = looks ? new DrawList(game.Running.Assets.Letters) : null;
            for (var step = 0; step < 600; step++)
            {
                if (step % 40 == 0) game.Tap(step / 40 % 7, step / 80 % 3);
                else game.Step();
                if (list != null) game.Screen.Show(list);
            }
            return $"{game.Picture}\n{game.Status.score} points, {Dice.Game.Below(int.MaxValue)} comes next";
        }
    }

    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, 20)];

    static string AnyCell(Dice dice)
    {
        var piece = dice.Below(4) > 0 ? "yrb"[dice.Below(3)].ToString() : Codes[dice.Below(Codes.Length)];
        return dice.Below(8) > 0 ? piece : Covers[dice.Below(Covers.Length)] is var cover ? cover[0] + piece + cover[1] : "";
    }
}

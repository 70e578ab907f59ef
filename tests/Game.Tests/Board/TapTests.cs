using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tests.Board;

public sealed class TapTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_tapped_group_goes_and_counts()
    {
        game.Level("""
            r r b
            g r b
            """, moves: 5, goals: "cube red 3");
        game.Tap(0, 1);
        game.Settle();

        Assert.Equal((3, 1, 30), (game.Goal(0).collected, game.Status.movesUsed, game.Status.score));
        Assert.Contains("VictoryWindow", PanelHelper.Instance.Asked);
    }

    /// <summary>A row of one colour: as many cubes as are tapped together.</summary>
    [Theory]
    [InlineData(1, EItemType.cube, 0)]
    [InlineData(4, EItemType.none, 1)]
    [InlineData(5, EItemType.rocket, 1)]
    [InlineData(6, EItemType.rocket, 1)]
    [InlineData(7, EItemType.bomb, 1)]
    [InlineData(8, EItemType.bomb, 1)]
    [InlineData(9, EItemType.colorBall, 1)]
    public void A_large_group_leaves_a_special_piece_where_it_was_tapped(int count, EItemType left, int moves)
    {
        game.Level(string.Join(' ', Enumerable.Repeat("r", count)) + " b g");
        game.Tap(count / 2, 0);

        Assert.Equal((left, moves), (game.Piece(count / 2, 0)?.type ?? EItemType.none, game.Status.movesUsed));
        if (left == EItemType.colorBall) Assert.Equal(EColorType.red, game.Piece(count / 2, 0)!.color);
    }
}

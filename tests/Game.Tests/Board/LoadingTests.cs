using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tests.Board;

public sealed class LoadingTests : BoardTests
{
    [Fact]
    public void A_new_level_knows_nothing_of_the_last_one()
    {
        game.Level("bo bo r r\nb g y b", more: "drops: y 1");
        game.Tap(0, 1);
        game.Tap(2, 1);
        game.Step(3);
        game.Level("r r b\ng y b");
        Assert.Equal((0, 0, false, 0), (game.Status.busyCount, game.Status.movingPieces, game.Status.inputLocked, game.Status.score));
        game.Step(200);

        Assert.Equal((0, 0, false), (game.Status.busyCount, game.Status.movingPieces, game.Status.inputLocked));
        Assert.Equal("r r b\ng y b", game.Picture);
        Assert.Equal(6, game.Board.mContent.Children.Length);
    }

    [Theory]
    [InlineData(30, LevelKind.normal, 30)]
    [InlineData(31, LevelKind.normal, 31)]
    [InlineData(31, LevelKind.time_limited_level, 2_147_473_647)]
    public void Moves_come_from_the_level(int moves, LevelKind kind, int limit)
    {
        game.Level("r r", moves: moves, kind: kind);
        Assert.Equal((limit, limit), (game.Status.movesLimit, game.Status.movesAtStart));
    }

    [Theory]
    [InlineData(8, 9, 720, 1280, 6.4f, 1)]
    [InlineData(8, 9, 1080, 2400, 5.688889f, 1.125f)]
    [InlineData(8, 8, 720, 1280, 5.688889f, 1.125f)]
    [InlineData(9, 9, 1080, 2400, 6.4f, 1)]
    public void All_columns_are_seen(int columns, int rows, int width, int height, float size, float itemScale)
    {
        game.Screen.Resize(width, height);
        game.Level(string.Join('\n', Enumerable.Repeat(string.Join(' ', Enumerable.Repeat("*", columns)), rows)));

        Assert.Equal((size, itemScale), (game.Board.mGameCamera.Size, game.Status.itemScale));
        var left = game.Board.cellObjects[0].OnStage.X;
        var right = game.Board.cellObjects[^1].OnStage.X + GamePlay.Scale_X * game.Board.UnitsPerStep;
        Assert.InRange(left, 0, 60);
        Assert.InRange(right, 660, 720);
    }

    [Fact]
    public void A_missing_level_is_refused()
    {
        game.Level("r r");
        Assert.False(game.Board.LoadLevelFile("no such level"));
        game.Step(10);

        Assert.Equal(GameRunState.none, game.Status.runState);
        Assert.Contains(game.Lines, line => line.Contains("no such level"));
    }
}

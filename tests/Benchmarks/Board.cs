using Cubegrove.Game.Board;
using Cubegrove.Tests;
namespace Cubegrove.Benchmarks;

/// <summary>Speed of the board without a window, which simulated players need for thousands of games.</summary>
static class Board
{
    const int Steps = 3000;

    public static void Measure(Table table)
    {
        using var game = TestGame.Start();
        game.Level("r r");
        var file = LevelFile.Write(LevelText.Parse($"moves: 20\ngoals: cube red 20\n{Rows("* r y b bx2 g * * *")}"));
        table.Head("The board, without a window");
        table.Add("reading, checking, building and starting a level", 2000, () =>
        {
            var level = LevelFile.Read(file);
            LevelCheck.EnsurePlayable(level);
            game.Board.BuildLevel(level);
            game.Step();
        }, mostMicroseconds: 2000);

        game.Level(Rows("* * * * * * * * *"), moves: int.MaxValue, more: "drops: r 100, y 100, b 100, g 100, ng3 5");
        var step = 0;
        table.Add("a step, with a tap every half second", 10 * Steps, () =>
        {
            if (step++ % 30 == 0) TapLargestGroup(game);
            game.Running.Step();
        }, mostMicroseconds: 50);                            // 20,000 steps per second
        game.Settle();
        table.Add("a step at rest", Steps, () => game.Running.Step(), mostMicroseconds: 50, mostBytes: 0);

        GamePlay.OpenOverlayLayers();
        game.Level("""
            *   *   *   *   *   *   *   *   *
            *   *   *   *   *   *   *   *   *
            *   *   *   *   *   *   *   *   *
            *   mp  *   he  *   vi  *   pi  *
            to  sl  be  pa  bi3 ho  fl  ba  bc
            je4 cc2 ng3 ca2 lo2 uf2 eg  cl2 mu
            _   _   _   _   _   _   _   _   i^1
            _   _   _   _   _   _   _   _   _
            nd  _   _   c3  _   _   b2  _   bm
            c<  l>  ov  pb  bh  c>  l<  bm  ov
            """,
            moves: int.MaxValue,
            goals: "bubble 9999, balloon 9999, bread 9999, ball 9999",
            more: "drops: r 100, y 100, b 100, g 100, ba 9, bs 3, rb 3");
        table.Add("a step on a board with one piece of each kind", 5 * Steps, () =>
        {
            if (step++ % 30 == 0) TapLargestGroup(game);
            game.Running.Step();
        }, mostMicroseconds: 50);
        game.Settle();
        table.Add("a step of this board at rest", Steps, () => game.Running.Step(), mostMicroseconds: 50, mostBytes: 0);
    }

    static string Rows(string row) => string.Join('\n', Enumerable.Repeat(row, 9));

    static void TapLargestGroup(TestGame game)
    {
        var group = game.Board.tapGroups.MaxBy(static group => group.members.Count)!;
        if (group.members.Count > 1 && game.Board.GetPiece(group.members[0]) is { } piece) game.Tap(piece);
    }
}

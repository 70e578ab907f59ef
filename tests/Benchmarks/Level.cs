using System.Diagnostics;
using Cubegrove.Desktop;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Tutorials;
using Cubegrove.Tests;
using Microsoft.Xna.Framework.Graphics;
namespace Cubegrove.Benchmarks;

/// <summary>Frame times of a level, including its display and flying items.</summary>
static class Level
{
    const int Rounds = 7, BlastSteps = 60 * 5;

    const string TwoColourBalls = """
        * * * * *   * * * *
        * * * * *   * * * *
        * * * * *   * * * *
        * * * * cbr * * * *
        * * * * cbb * * * *
        * * * * *   * * * *
        * * * * *   * * * *
        * * * * *   * * * *
        * * * * *   * * * *
        """;

    public static void Measure(Table table, GraphicsDevice device)
    {
        using var game = TestGame.Start();
        using var painter = new QuadPainter(device, game.Running.Assets);
        var list = new DrawList(game.Running.Assets.Letters);
        GamePlay.mLevelInfo = new() { fileName = "zvq_level_0001" };
        TestBGuideManager.Instance.SkipAll();                // the two colour balls would open a guide
        game.Screen.Add(new LevelScene());
        game.Step(60 * 8);                                   // the goals are shown first

        table.Head("A frame of a level of 9 x 9 cells");
        table.Add("the slowest frame while two colour balls explode", SlowestOfBlast(), "µs", limit: 2000);
        game.Settle();
        table.Add("at rest", 1000, Frame, mostMicroseconds: 2000, mostBytes: 0);

        void Frame()
        {
            game.Running.Step();
            game.Screen.FillDrawList(list);
            painter.Draw(list);
            game.Running.OnFrameDrawn();
        }

        // uses the best time of several rounds for each frame, so that only frames that are always slow count
        double SlowestOfBlast()
        {
            var best = new double[BlastSteps];
            Array.Fill(best, double.MaxValue);
            for (var round = 0; round < Rounds; round++)
            {
                game.Level(TwoColourBalls);
                game.Tap(4, 4);
                for (var step = 0; step < BlastSteps; step++)
                {
                    var start = Stopwatch.GetTimestamp();
                    Frame();
                    best[step] = Math.Min(best[step], Stopwatch.GetElapsedTime(start).TotalMicroseconds);
                }
            }
            return best.Max();
        }
    }
}

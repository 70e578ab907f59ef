using BenchmarkDotNet.Attributes;
using Cubegrove.Game.Board;
namespace Cubegrove.Benchmarks;

/// <summary>How fast the rules are without a window. An automatic player makes 20,000 steps a second on one core, or better.</summary>
[MemoryDiagnoser, ShortRunJob]
public class BoardBenchmarks
{
    const int Steps = 3000;

    readonly byte[] file = LevelFile.Write(LevelText.Parse($"moves: 20\ngoals: cube red 20\n{Rows("* r y b bx2 g * * *")}"));
    TestGame game = null!;

    static string Rows(string row) => string.Join('\n', Enumerable.Repeat(row, 9));

    [GlobalSetup]
    public void Start()
    {
        game = TestGame.Start();
        game.Level(Rows("* * * * * * * * *"), moves: int.MaxValue, goals: "cube orange 1", more: "drops: r 100, y 100, b 100, g 100, ng3 5");
    }

    [GlobalCleanup]
    public void End() => game.Dispose();

    /// <summary>A tap every half second, always on the largest group.</summary>
    [Benchmark(OperationsPerInvoke = Steps)]
    public void Busy_step()
    {
        for (var step = 0; step < Steps; step++)
        {
            if (step % 30 == 0) TapLargestGroup();
            game.Running.Step();
        }
    }

    void TapLargestGroup()
    {
        var group = game.Board.tapGroups.MaxBy(static group => group.members.Count)!;
        if (group.members.Count > 1 && game.Board.GetPiece(group.members[0]) is { } piece) game.Tap(piece);
    }

    [Benchmark]
    public void Level_read_checked_built_and_begun()
    {
        var level = LevelFile.Read(file);
        LevelCheck.Playable(level);
        game.Board.BuildLevel(level);
        game.Running.Step();
    }
}

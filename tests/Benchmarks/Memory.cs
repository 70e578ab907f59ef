namespace Cubegrove.Benchmarks;

/// <summary>The whole program after its first frame.</summary>
static class Memory
{
    public static void Measure(Table table)
    {
        var game = Children.Start(Children.Ours);
        game.StandardOutput.ReadLine();
        game.Refresh();
        table.Head("Memory");
        table.Add("the game after its first frame", game.WorkingSet64 / 1048576.0, "MB", limit: 300);
        Children.End(game);
    }
}

namespace Cubegrove.Benchmarks;

/// <summary>
/// The whole program with a level on its screen. Where there is no graphics card, the usual driver takes 100 MB for itself;
/// this one is slow, but keeps the pictures as a card does and little else.
/// </summary>
static class Memory
{
    public static void Measure(Table table)
    {
        var game = Children.Start(Children.Level, ("GALLIUM_DRIVER", "softpipe"));
        while (game.StandardOutput.ReadLine() is not ("drawn" or null)) { }
        game.Refresh();
        table.Head("Memory");
        table.Add("the game with a level on its screen", game.WorkingSet64 / 1048576.0, "MB", limit: 300);
        Children.End(game);
    }
}

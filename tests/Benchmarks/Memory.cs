namespace Cubegrove.Benchmarks;

/// <summary>
/// The whole program with a level on its screen. Where there is no graphics card, the usual driver takes 100 MB for itself;
/// this one is slow, but keeps the pictures as a card does and takes half as much. A bare program shows how much that is.
/// </summary>
static class Memory
{
    public static void Measure(Table table)
    {
        table.Head("Memory");
        table.Add("a bare program with the pictures of the first frame", Taken(Children.Bare), "MB");
        table.Add("the game with a level on its screen", Taken(Children.Level), "MB", limit: 300);
    }

    static double Taken(string name)
    {
        var child = Children.Start(name, ("GALLIUM_DRIVER", "softpipe"));
        while (child.StandardOutput.ReadLine() is not ("drawn" or null)) { }
        child.Refresh();
        var taken = child.WorkingSet64 / 1048576.0;
        Children.End(child);
        return taken;
    }
}

namespace Cubegrove.Benchmarks;

/// <summary>
/// Memory of the whole program while it shows a level. Without a graphics card, the usual driver takes 100 MB for itself. The driver
/// used here is slow, but keeps pictures like a graphics card and takes half as much. A bare program shows the driver's part.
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

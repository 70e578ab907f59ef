namespace Cubegrove.Benchmarks;

/// <summary>
/// Memory of the program while it shows a level. Without a graphics card, the usual driver needs 100 MB, so a slower one that needs
/// half as much is used here. A minimal program shows how much of the result belongs to the driver.
/// </summary>
static class Memory
{
    public static void Measure(Table table)
    {
        table.Head("Memory");
        table.Add("a bare program with the pictures of the first frame", MemoryOf(ChildProcess.Bare), "MB");
        table.Add("the game with a level on its screen", MemoryOf(ChildProcess.Level), "MB", limit: 300);
    }

    static double MemoryOf(string name)
    {
        var child = ChildProcess.Start(name, ("GALLIUM_DRIVER", "softpipe"));
        ChildProcess.WaitUntilDrawn(child);
        child.Refresh();
        var megabytes = child.WorkingSet64 / 1048576.0;
        ChildProcess.End(child);
        return megabytes;
    }
}

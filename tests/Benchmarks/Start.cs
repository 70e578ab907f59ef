using System.Diagnostics;
namespace Cubegrove.Benchmarks;

/// <summary>Time from the start of the program to its first frame, compared with a minimal program that uses the same library.</summary>
static class Start
{
    const int Times = 15;

    public static void Measure(Table table)
    {
        List<double> ours = [], bare = [];
        for (var i = 0; i < Times; i++)
        {
            bare.Add(UntilDrawn(ChildProcess.Bare));
            ours.Add(UntilDrawn(ChildProcess.Ours));
        }
        table.Head($"Start to first frame, median of {Times}");
        table.Add("a bare program with the same pictures", Median(bare), "ms");
        table.Add("the game", Median(ours), "ms", limit: 1000);
        table.Add("the game, relative to the bare program", Median(ours) / Median(bare), "", limit: 2);
    }

    static double UntilDrawn(string name)
    {
        var start = Stopwatch.GetTimestamp();
        var child = ChildProcess.Start(name);
        ChildProcess.WaitUntilDrawn(child);
        var passed = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        ChildProcess.End(child);
        return passed;
    }

    static double Median(List<double> values) => values.Order().ElementAt(values.Count / 2);
}

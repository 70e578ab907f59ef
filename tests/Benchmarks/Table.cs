using System.Diagnostics;
namespace Cubegrove.Benchmarks;

/// <summary>Prints one line per figure and remembers whether any figure has missed its limit.</summary>
sealed class Table
{
    public bool Missed { get; private set; }

    /// <summary>Adds the result of another process, given by its exit code.</summary>
    public void Take(int exitCode) => Missed |= exitCode != 0;

    public void Head(string about) => Console.WriteLine($"\n{about}");

    public void Add(string what, double value, string unit, double limit = double.NaN)
    {
        var verdict = double.IsNaN(limit) ? "" : value <= limit ? $"at most {limit:0.##}" : $"MISSED: at most {limit:0.##}";
        Missed |= value > limit;
        Console.WriteLine($"  {what,-52} {value,10:0.00} {unit,-6} {verdict}");
    }

    /// <summary>Measures the best of five rounds after a warm-up, and the bytes allocated by each call.</summary>
    public void Add(string what, int times, Action action, double mostMicroseconds = double.NaN, double mostBytes = double.NaN)
    {
        const int rounds = 5;
        Repeat(times / 2);
        Thread.Sleep(200);                                   // gives the runtime time to compile optimised code in the background
        Repeat(times / 2);

        var best = double.MaxValue;
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var round = 0; round < rounds; round++)
        {
            var start = Stopwatch.GetTimestamp();
            Repeat(times);
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMicroseconds / times);
        }
        bytes = GC.GetAllocatedBytesForCurrentThread() - bytes;
        Add(what, best, "µs", mostMicroseconds);
        if (bytes / rounds / times > 0 || !double.IsNaN(mostBytes)) Add("  allocated", bytes / rounds / (double)times, "bytes", mostBytes);

        void Repeat(int times)
        {
            for (var i = 0; i < times; i++) action();
        }
    }
}

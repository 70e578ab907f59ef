using System.Diagnostics;
namespace Cubegrove.Benchmarks;

/// <summary>Prints the measured values, one per line, and remembers whether any of them has exceeded its limit.</summary>
sealed class Table
{
    /// <summary>True if a value has exceeded its limit.</summary>
    public bool ExceedsLimit { get; private set; }

    /// <summary>Adds the exit code of another process that has measured values. It is 0 if no limit was exceeded.</summary>
    public void AddExitCode(int exitCode) => ExceedsLimit |= exitCode != 0;

    public void Head(string about) => Console.WriteLine($"\n{about}");

    public void Add(string what, double value, string unit, double limit = double.NaN)
    {
        var verdict = double.IsNaN(limit) ? "" : value <= limit ? $"at most {limit:0.##}" : $"TOO MUCH: at most {limit:0.##}";
        ExceedsLimit |= value > limit;
        Console.WriteLine($"  {what,-52} {value,10:0.00} {unit,-6} {verdict}");
    }

    /// <summary>Measures the time and the allocated bytes of an action. The time is that of the fastest of five rounds.</summary>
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

using System.Collections.Concurrent;
using System.Diagnostics;
using System.Text.Json.Nodes;
using Cubegrove.BackendSdk;
namespace Cubegrove.Benchmarks;

/// <summary>
/// Response times of the server, which runs in a second process, while hundreds of players save, read the rankings and chat. In the
/// first round each player waits a second after every request, in the second round not at all.
/// </summary>
static class ServerLoad
{
    const int Players = 500, Seconds = 60;
    /// <summary>Seconds before the measurement begins, in which both programs compile their code.</summary>
    const int WarmUp = 5;

    /// <summary>Additional fields that give the saved player the size of a real one.</summary>
    static readonly string Profile = string.Concat(Enumerable.Range(0, 20).Select(static i => $"\"AnyValue{i}\":{i * 1234567},"));

    public static void Measure(Table table)
    {
        var folder = Directory.CreateTempSubdirectory("cubegrove-").FullName;
        var program = Path.Combine(AppContext.BaseDirectory, "Server");
        using var server = Process.Start(
            new ProcessStartInfo(program, ["0", Path.Combine(folder, "server.db")]) { RedirectStandardOutput = true })!;
        var address = new UriBuilder(server.StandardOutput.ReadLine()!.Split(' ')[^1]) { Host = "127.0.0.1" }.Uri;

        (string Requests, int PauseMilliseconds, double MostMilliseconds)[] rounds =
            [("one request per second", 1000, 100), ("as many requests as possible", 0, double.NaN)];
        foreach (var (what, pause, limit) in rounds)
        {
            var (times, failures) = SimulatePlayers(address, pause).Result;
            table.Head($"{Players} players send {what}, for {Seconds} s on {Environment.ProcessorCount} cores");
            table.Add("answers per second", times.Length / (double)Seconds, "");
            table.Add("missing or wrong answers", failures, "", limit: 0);
            table.Add("median response time", times[times.Length / 2], "ms");
            table.Add("response time of all but the slowest 1 %", times[times.Length * 99 / 100], "ms", limit);
        }
        server.Refresh();
        table.Add("memory of the server", server.WorkingSet64 / 1048576.0, "MB");
        server.Kill();
        server.WaitForExit();
        Directory.Delete(folder, recursive: true);
    }

    static async Task<(double[] Milliseconds, int Failures)> SimulatePlayers(Uri address, int pauseMilliseconds)
    {
        var times = new ConcurrentBag<double>();
        var failures = 0;
        var began = Stopwatch.GetTimestamp();
        await Task.WhenAll(Enumerable.Range(0, Players).Select(PlayAs));
        return ([.. times.Order()], failures);

        async Task PlayAs(int number)
        {
            await Task.Delay(pauseMilliseconds * number / Players);
            using var sdk = new VantrelSdk(new() { Server = address }, static _ => { });
            var id = (await sdk.UserUidLogin($"device {number}", "deviceId"))!.Value!.userId;
            await sdk.TeamCreate(id, new("1", $"Team {number}", "", status: 1, minJoinLevel: 0));
            var round = 0;
            for (; Stopwatch.GetElapsedTime(began).TotalSeconds < WarmUp + Seconds; round++)
            {
                await Request(() => sdk.UserSaveData(id, $$$"""{"userData":{{{{Profile}}}"CurLevel":{{{round}}}}}"""));
                await Request(() => sdk.QueryTopInfo(id, 1));
                await Request(() => sdk.TeamChat(id, $"This is line {round}."));
            }
            var saved = await sdk.UserUidLogin($"device {number}", "deviceId");
            if (saved?.Value is not { data: var data } || (int?)JsonNode.Parse(data)!["userData"]!["CurLevel"] != round - 1)
                Interlocked.Increment(ref failures);
        }

        async Task Request<T>(Func<Task<Answer<T>?>> ask)
        {
            var start = Stopwatch.GetTimestamp();
            if (await ask() is not { IsDone: true }) Interlocked.Increment(ref failures);
            else if (Stopwatch.GetElapsedTime(began, start).TotalSeconds > WarmUp)
                times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
            await Task.Delay(pauseMilliseconds);
        }
    }
}

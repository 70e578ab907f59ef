using Cubegrove.Benchmarks;

// dotnet run -c Release --project tests/Benchmarks -- start
// measures only "start"; without a name, everything is measured. The exit code is 1 if a value exceeds its limit.
var parts = new Dictionary<string, Action<Table>>
{
    ["engine"] = EngineSteps.Measure,
    ["board"] = Board.Measure,
    ["map"] = Map.Measure,
    ["frame"] = Frame.Measure,
    ["start"] = Start.Measure,
    ["memory"] = Memory.Measure,
    ["server"] = ServerLoad.Measure,
};

if (args is ["child", var child]) return ChildProcess.Run(child);

var table = new Table();
foreach (var (name, measure) in parts)
    if (args.Length == 0 || args.Contains(name)) measure(table);
return table.ExceedsLimit ? 1 : 0;

using System.Diagnostics;
using System.Globalization;
using Cubegrove.LevelLab;
using Cubegrove.LevelLab.Making;

CultureInfo.CurrentCulture = CultureInfo.InvariantCulture;
Options options;
List<LevelSource> sources;
try
{
    options = Options.Read(args);
    options.Levels.AddRange(options.EditorFiles.Select(SavedLevel.Import));
    if (options.Make)
        new LevelGenerator(options).Generate([.. options.Levels.Select(static name => int.Parse(name, CultureInfo.InvariantCulture))]);
    sources = LevelSource.Find(options.Levels);
}
catch (Exception error) when (error is ArgumentException or FormatException or LevelException or InvalidOperationException or IOException)
{
    Console.Error.WriteLine($"{error.Message}\n\n{Options.Help}");
    return 2;
}

var start = Stopwatch.GetTimestamp();
var lab = new Lab(options);
if (options.Set) new Tuning(lab).WriteMovesAndScores(sources);
var games = lab.Play(sources.Select(static source => source.Level), options.Players);
var faults = Report.Write(sources, options.Players, games);
Console.WriteLine($"{games.Values.Sum(static played => played.Count)} games, {Stopwatch.GetElapsedTime(start).TotalSeconds:0} seconds");
return faults > 0 ? 1 : 0;

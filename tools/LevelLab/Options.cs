using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>The command line options. All are optional.</summary>
sealed record Options
{
    public const string Help = """
        Plays levels of content/levels thousands of times and reports how hard they are.

        12 20-29 20_3     the levels to play; all levels by default
        …/name.bytes      a level saved by the editor, which is added to content/levels first
        --as Normal       plays only as this player: Beginner, Normal or Strong
        --games 100       number of games per level and player
        --threads 8       number of parallel games
        --again           ignores the results of earlier runs
        --make            generates these levels first and replaces the existing ones
        --set             writes the suggested moves and full scores into the level files
        """;

    public List<string> Levels { get; } = [];
    public List<string> EditorFiles { get; } = [];
    public IReadOnlyList<Skill> Players { get; private set; } = Skill.All;
    public int Games { get; set; } = 100;
    public int Threads { get; private set; } = Environment.ProcessorCount;
    public bool Again { get; private set; }
    public bool Make { get; private set; }
    public bool Set { get; private set; }

    /// <exception cref="ArgumentException">An option or player is unknown.</exception>
    public static Options Read(string[] args)
    {
        var options = new Options();
        var left = new Queue<string>(args);
        while (left.TryDequeue(out var option))
            switch (option)
            {
                case "--as": options.Players = [Find(left.Dequeue())]; break;
                case "--games": options.Games = Number(left.Dequeue()); break;
                case "--threads": options.Threads = Number(left.Dequeue()); break;
                case "--again": options.Again = true; break;
                case "--make": options.Make = options.Set = true; break;
                case "--set": options.Set = true; break;
                case var saved when saved.EndsWith(".bytes", StringComparison.Ordinal): options.EditorFiles.Add(saved); break;
                case var name when char.IsAsciiDigit(name[0]): options.Levels.AddRange(Names(name)); break;
                default: throw new ArgumentException($"There is no option {option}.");
            }
        return options;
    }

    static Skill Find(string name) =>
        Skill.All.FirstOrDefault(skill => skill.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
        ?? throw new ArgumentException($"There is no player {name}.");

    /// <summary>Returns the names of levels: "20-29" are ten levels, and "20_3" is the version of level 20 after three losses.</summary>
    static IEnumerable<string> Names(string levels)
    {
        if (levels.Split('-') is [var first, var last])
            return Enumerable.Range(Number(first), Number(last) - Number(first) + 1).Select(number => $"{number:0000}");
        return levels.Split('_') is [var level, var losses] ? [$"{Number(level):0000}_{losses}"] : [$"{Number(levels):0000}"];
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}

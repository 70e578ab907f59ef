using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>What stands on the command line. Every option may be left out.</summary>
sealed record Options
{
    public const string Help = """
        Plays levels of content/levels thousands of times and tells how hard they are.

        12 20-29 35_3     which levels; all of them if left out
        …/name.bytes      a level that the editor saved: takes its place among the others first
        --as Normal       only this player: Beginner, Normal or Strong
        --games 100       how many games each player plays of each level
        --threads 8       how many at once
        --again           also plays what it has played before
        --make            makes these levels first, in place of those that are there
        --set             writes moves and full score into the level files, as the games of the normal player suggest
        """;

    public List<string> Levels { get; } = [];
    public List<string> Saved { get; } = [];
    public IReadOnlyList<Skill> Players { get; private set; } = Skill.All;
    public int Games { get; set; } = 100;
    public int Threads { get; private set; } = Environment.ProcessorCount;
    public bool Again { get; private set; }
    public bool Make { get; private set; }
    public bool Set { get; private set; }

    /// <exception cref="ArgumentException">Nobody knows such an option or player.</exception>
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
                case var saved when saved.EndsWith(".bytes", StringComparison.Ordinal): options.Saved.Add(saved); break;
                case var name when char.IsAsciiDigit(name[0]): options.Levels.AddRange(Names(name)); break;
                default: throw new ArgumentException($"There is no option {option}.");
            }
        return options;
    }

    static Skill Find(string name) =>
        Skill.All.FirstOrDefault(skill => skill.Name.Equals(name, StringComparison.OrdinalIgnoreCase)) ?? throw new ArgumentException($"There is no player {name}.");

    /// <summary>"20-29" are ten levels, "35_3" is the file of level 35 after three losses.</summary>
    static IEnumerable<string> Names(string levels)
    {
        if (levels.Split('-') is [var first, var last]) return Enumerable.Range(Number(first), Number(last) - Number(first) + 1).Select(number => $"{number:0000}");
        return levels.Split('_') is [var level, var losses] ? [$"{Number(level):0000}_{losses}"] : [$"{Number(levels):0000}"];
    }

    static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);
}

namespace Cubegrove.Game.Player;

/// <summary>Names for players who never chose one, read from content/config/People.txt.</summary>
public sealed class RandomNameTable
{
    readonly string[] names = [.. (GameUtils.ReadConfig("People.txt") ?? "")
        .Split('\n', StringSplitOptions.RemoveEmptyEntries)
        .Where(static line => line[0] != '#')
        .SelectMany(NamesIn)];

    /// <summary>Reads one line: country, language, time zone and the names of players, then a bar and the names of teams.</summary>
    static IEnumerable<string> NamesIn(string line) => line.Split('|')[0].Trim().Split(' ').Skip(3);

    public static RandomNameTable Instance => RunningGame.Get<RandomNameTable>();

    public string GetRandomName() => names.Length == 0 ? "" : names[Dice.Looks.Below(names.Length)];

    /// <summary>Returns the same name each time for the same index.</summary>
    public string GetName(int index) => names.Length == 0 ? "" : names[index % names.Length];
}

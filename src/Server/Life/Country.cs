using System.Globalization;
namespace Cubegrove.Server;

/// <summary>Where people are from: how they talk, what time it is there, how they and their teams are called. People.txt has a line for each.</summary>
sealed record Country(string Code, string Language, int HoursAhead, string[] Names, string[] Teams)
{
    public static readonly Country[] All = [.. Resource("People.txt").Where(static line => line[0] != '#').Select(Read)];

    static readonly Dictionary<string, Country> byCode = All.ToDictionary(static country => country.Code);

    /// <summary>Everywhere else people speak English, by Greenwich time, and come from all over the world.</summary>
    static readonly Country elsewhere = new("", "en", 0, [.. All.SelectMany(static country => country.Names)], []);

    public static Country Of(string code) => byCode.GetValueOrDefault(code, elsewhere);

    static Country Read(string line)
    {
        var (words, teams) = (line.Split('|')[0].Trim().Split(' '), line.Split('|')[1].Split(',', StringSplitOptions.TrimEntries));
        return new(words[0], words[1], int.Parse(words[2], CultureInfo.InvariantCulture), words[3..], teams);
    }

    /// <summary>The lines of a text that travels with the server.</summary>
    public static string[] Resource(string name)
    {
        using var reader = new StreamReader(typeof(Country).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}

using System.Globalization;
namespace Cubegrove.Server;

/// <summary>
/// Country from which simulated players come, with their language, time zone, names and teams. Each line of People.txt describes
/// one.
/// </summary>
/// <param name="Code">Two capital letters, such as DE.</param>
/// <param name="Language">Code of the language, such as de.</param>
/// <param name="HoursAhead">Hours by which the country's time is ahead of UTC.</param>
sealed record Country(string Code, string Language, int HoursAhead, string[] Names, string[] Teams)
{
    public static readonly Country[] All = [.. Resource("People.txt").Where(static line => line[0] != '#').Select(Read)];

    static readonly Dictionary<string, Country> byCode = All.ToDictionary(static country => country.Code);

    /// <summary>Stands for each country that isn't in the file: English, Greenwich time, and names from all over the world.</summary>
    static readonly Country other = new("", "en", 0, [.. All.SelectMany(static country => country.Names)], []);

    public static Country Of(string code) => byCode.GetValueOrDefault(code, other);

    static Country Read(string line)
    {
        var (words, teams) = (line.Split('|')[0].Trim().Split(' '), line.Split('|')[1].Split(',', StringSplitOptions.TrimEntries));
        return new(words[0], words[1], int.Parse(words[2], CultureInfo.InvariantCulture), words[3..], teams);
    }

    /// <summary>Returns the lines of an embedded text file.</summary>
    public static string[] Resource(string name)
    {
        using var reader = new StreamReader(typeof(Country).Assembly.GetManifestResourceStream(name)!);
        return reader.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }
}

namespace Cubegrove.Server;

/// <summary>Chat lines of the simulated players. Talk.tsv has one line per row: the occasion, then the text in each language.</summary>
static class Phrases
{
    static readonly string[][] lines = [.. Country.Resource("Talk.tsv").Select(static line => line.Split('\t'))];

    public static string[] Find(string when, string language)
    {
        var column = Array.IndexOf(lines[0], language);
        return [.. from line in lines where line[0] == when select line[column]];
    }
}

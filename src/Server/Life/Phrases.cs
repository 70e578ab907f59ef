namespace Cubegrove.Server;

/// <summary>What people say. Talk.tsv has a line for each thing, with the moment for it and a column for each language.</summary>
static class Phrases
{
    static readonly string[][] lines = [.. Country.Resource("Talk.tsv").Select(static line => line.Split('\t'))];

    public static string[] Find(string when, string language)
    {
        var column = Array.IndexOf(lines[0], language);
        return [.. from line in lines where line[0] == when select line[column]];
    }
}

namespace Cubegrove.Server;

/// <summary>
/// Texts that simulated players write. Each line of Talk.tsv has the occasion, such as "hello", and then the text in each
/// language.
/// </summary>
static class Phrases
{
    static readonly string[][] lines = [.. Country.Resource("Talk.tsv").Select(static line => line.Split('\t'))];

    public static string[] Find(string occasion, string language)
    {
        var column = Array.IndexOf(lines[0], language);
        return [.. from line in lines where line[0] == occasion select line[column]];
    }
}

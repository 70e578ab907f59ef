using System.Text.RegularExpressions;
namespace Cubegrove.Baker.Texts;

/// <summary>
/// Turns the text files, one for each folder of the game, into the one table that the game loads.
/// A mistake is reported like a compiler's, with file and line; then nothing is written.
/// </summary>
public static partial class TextBaker
{
    public static int Run(string folder, string output)
    {
        var rows = Directory.GetFiles(folder, "*.tsv").Order(StringComparer.Ordinal).SelectMany(TextRow.Read).ToArray();
        var mistakes = Check(rows);
        if (!mistakes.Any) new OutputFolder(output).Write("LanguageInfo_2010.txt", string.Concat(rows.Where(row => !row.IsHead).Select(Line)));
        return mistakes.Tell("TEXT");
    }

    public static Mistakes Check(IReadOnlyCollection<TextRow> rows)
    {
        var mistakes = new Mistakes();
        foreach (var mistake in rows.SelectMany(row => row.Mistakes()).Concat(Twice(rows))) mistakes.Add(mistake);
        return mistakes;
    }

    static IEnumerable<Mistake> Twice(IEnumerable<TextRow> rows) =>
        from row in rows
        where !row.IsHead
        group row by row.Key into same
        from again in same.Skip(1)
        select again.Mistake($"'{again.Key}' already stands in {same.First().ShortPlace}");

    /// <summary>The table has a cell for the number of a font behind each text but the last. The game needs none: they stay empty.</summary>
    static string Line(TextRow row) => $"{row.Key}\t{string.Join("\t\t", row.Texts.Select(Finish))}\r\n";

    internal static string Finish(string text) => FirmBlank().Replace(text, "\u00a0").Replace(@"\n", "\n");

    /// <summary>No line breaks behind a number or a word of one letter, nor before the marks that French sets apart.</summary>
    [GeneratedRegex(@"(?<=«|\d|\b\p{L}) | (?=[!?:;%…»])")]
    private static partial Regex FirmBlank();
}

using System.Text.RegularExpressions;
namespace Cubegrove.Baker.Texts;

/// <summary>
/// Combines the text files, one for each folder of the game, into the table that the game loads. Mistakes are printed like
/// compiler errors, with file and line; then nothing is written.
/// </summary>
public static partial class TextBaker
{
    public static int Run(string folder, string output)
    {
        var rows = Directory.GetFiles(folder, "*.tsv").Order(StringComparer.Ordinal).SelectMany(TextRow.Read).ToArray();
        var mistakes = Check(rows);
        if (!mistakes.Any)
        {
            var table = string.Concat(rows.Where(row => !row.IsHead).Select(Line));
            new OutputFolder(output).Write("LanguageInfo_2010.txt", table);
        }
        return mistakes.Print("TEXT");
    }

    public static Mistakes Check(IReadOnlyCollection<TextRow> rows)
    {
        var mistakes = new Mistakes();
        foreach (var mistake in rows.SelectMany(row => row.Mistakes()).Concat(Duplicates(rows))) mistakes.Add(mistake);
        return mistakes;
    }

    static IEnumerable<Mistake> Duplicates(IEnumerable<TextRow> rows) =>
        from row in rows
        where !row.IsHead
        group row by row.Key into same
        from again in same.Skip(1)
        select again.Mistake($"'{again.Key}' is already defined in {same.First().ShortPlace}");

    /// <summary>
    /// Returns a row of the table. After each text but the last there is a cell for the number of a font, which the game
    /// does not need and which stays empty.
    /// </summary>
    static string Line(TextRow row) => $"{row.Key}\t{string.Join("\t\t", row.Texts.Select(Finish))}\r\n";

    /// <summary>Converts a text to the form that the game shows, with line breaks and non-breaking spaces.</summary>
    internal static string Finish(string text) => NonBreakingSpace().Replace(text, "\u00a0").Replace(@"\n", "\n");

    /// <summary>
    /// Matches spaces that must not break a line: after a number or a single letter, and before French punctuation marks.
    /// </summary>
    [GeneratedRegex(@"(?<=«|\d|\b\p{L}) | (?=[!?:;%…»])")]
    private static partial Regex NonBreakingSpace();
}

using System.Text.RegularExpressions;
namespace Cubegrove.Baker.Texts;

/// <summary>A line of a text file: a key and its text in each language. The first line of each file names the languages.</summary>
public sealed partial record TextRow(string File, int Line, string Key, string[] Texts)
{
    static readonly string[] Languages = ["en", "zh", "zh-Hant", "fr", "de", "ru", "it", "es", "ja", "ko"];

    public bool IsHead => Line == 1;
    public string ShortPlace => $"{Path.GetFileName(File)}({Line})";

    public static IEnumerable<TextRow> Read(string file) =>
        from line in System.IO.File.ReadLines(file).Index()
        where line.Item != ""
        let cells = line.Item.Split('\t')
        select new TextRow(file, line.Index + 1, cells[0], cells[1..]);

    public Mistake Mistake(string what) => new(what, new Place(File, Line));

    public IEnumerable<Mistake> Mistakes()
    {
        if (IsHead && !Texts.SequenceEqual(Languages)) yield return Mistake($"the columns must be key, {string.Join(", ", Languages)}");
        if (Texts.Length != Languages.Length) yield return Mistake($"'{Key}' has {Texts.Length} texts instead of {Languages.Length}");
        foreach (var (text, language) in Texts.Zip(Languages))
        {
            var (found, expected) = (Placeholders(text), Placeholders(Texts[0]));
            if (text.Trim() == "") yield return Mistake($"'{Key}' has no text in '{language}'");
            else if (found != expected)
                yield return Mistake($"'{Key}' has the placeholders '{found}' in '{language}', but '{expected}' in '{Languages[0]}'");
        }
    }

    /// <summary>Matches placeholders such as {0} and the tags around coloured words, which must be the same in all languages.</summary>
    [GeneratedRegex(@"\{.*?\}|<.*?>|[{}]")]
    private static partial Regex Placeholder();

    static string Placeholders(string text) =>
        string.Join(' ', Placeholder().Matches(text).Select(mark => mark.Value).Order(StringComparer.Ordinal));
}

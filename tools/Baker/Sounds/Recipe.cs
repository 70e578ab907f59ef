namespace Cubegrove.Baker.Sounds;

/// <summary>
/// A sound's recipe: a name and the indented lines below it. "inst" before the name defines an instrument, "music" a piece
/// of music. Comments begin with two slashes.
/// </summary>
sealed class Recipe(Line head)
{
    public Line Head { get; } = head;
    public List<Line> Lines { get; } = [];

    public string Kind => Head.Words[0] is "inst" or "music" ? Head.Words[0] : "sound";
    public string Name => Head.Words.ElementAtOrDefault(Kind == "sound" ? 0 : 1) ?? throw Head.Mistake("a name is missing");
    public Options Options => Head.Read(() => new Options(Head.Words.Skip(Kind == "sound" ? 1 : 2)));
    /// <summary>The recipe's text without comments, for the checksum.</summary>
    public string Text => string.Join('\n', Lines.Prepend(Head).Select(line => string.Join(' ', line.Words)));

    public static List<Recipe> ReadFolder(string folder)
    {
        var recipes = new List<Recipe>();
        foreach (var file in Directory.GetFiles(folder, "*.txt").Order(StringComparer.Ordinal))
        {
            var number = 0;
            Recipe? recipe = null;
            foreach (var text in File.ReadLines(file))
            {
                var line = new Line(file, ++number, text.Split("//")[0].TrimEnd());
                if (line.Text == "") continue;
                if (!char.IsWhiteSpace(line.Text[0])) recipes.Add(recipe = new(line));
                else (recipe ?? throw line.Mistake("this line is indented, but there is no name above it")).Lines.Add(line);
            }
        }
        return recipes;
    }
}

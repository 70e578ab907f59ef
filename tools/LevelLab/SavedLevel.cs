using System.Globalization;
namespace Cubegrove.LevelLab;

/// <summary>Adds a level that was saved by the level editor to the level files.</summary>
static class SavedLevel
{
    /// <summary>Beginning of the line that names the level on which another one is based.</summary>
    const string Like = "like: ";

    /// <summary>
    /// Writes the level's text file. An existing file keeps the comment at its beginning, and is not changed at all if it already describes
    /// the same level. Easier versions are also added to their table, in which the game finds them.
    /// </summary>
    /// <returns>The level's name.</returns>
    /// <exception cref="LevelException">The level isn't ready for players.</exception>
    public static string Import(string saved)
    {
        var (name, level) = (LevelSource.NameOf(saved), LevelFile.Read(File.ReadAllBytes(saved)));
        var (file, text) = (LevelSource.FileOf(name), LevelText.Write(level));
        LevelCheck.EnsureFinished(level);                    // the build would refuse the text
        if (name.Split('_').Select(static part => int.Parse(part, CultureInfo.InvariantCulture)).ToArray() is [var number, var losses])
            LevelTable.EasierVersions.Add((number, losses));
        string[] old = File.Exists(file) ? File.ReadAllLines(file) : [];
        if (old.Length > 0 && LevelText.Write(LevelText.Read(file)) == text) return name;

        if (Array.Find(old, static line => line.StartsWith(Like, StringComparison.Ordinal)) is { } like) text = Shorten(text, like, file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        var comment = old.TakeWhile(static line => line.StartsWith('#')).Select(static line => $"{line}\n");
        File.WriteAllText(file, string.Concat(comment) + text);
        return name;
    }

    /// <summary>
    /// Reduces the text of a level that is based on another one to the lines that differ. Returns it unchanged if the boards differ.
    /// </summary>
    static string Shorten(string text, string like, string file)
    {
        var other = LevelText.Write(LevelText.Read(Path.Join(Path.GetDirectoryName(file), $"{like[Like.Length..].Trim()}.txt")));
        if (BoardOf(text) != BoardOf(other)) return text;
        var shortened = string.Join('\n', text.Split('\n').Except(other.Split('\n')).Prepend(like)) + "\n";
        return LevelText.Write(LevelText.Parse(shortened, file)) == text ? shortened : text;
    }

    static string BoardOf(string text) => text[text.IndexOf("\n\n", StringComparison.Ordinal)..];
}

namespace Cubegrove.LevelLab;

/// <summary>What the level editor saved becomes a text among the others.</summary>
static class SavedLevel
{
    const string Like = "like: ";

    /// <summary>The comment at its head stays; so does the whole text, if it says the same already.</summary>
    /// <returns>The name of the level.</returns>
    /// <exception cref="LevelException">Nobody could play it.</exception>
    public static string Take(string saved)
    {
        var name = LevelSource.NameOf(saved);
        var (file, text) = (LevelSource.FileOf(name), LevelText.Write(LevelFile.Read(File.ReadAllBytes(saved))));
        string[] old = File.Exists(file) ? File.ReadAllLines(file) : [];
        if (old.Length > 0 && LevelText.Write(LevelText.Read(file)) == text) return name;

        if (Array.Find(old, static line => line.StartsWith(Like, StringComparison.Ordinal)) is { } like) text = SayLess(text, like, file);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, string.Concat(old.TakeWhile(static line => line.StartsWith('#')).Select(static line => $"{line}\n")) + text);
        return name;
    }

    /// <summary>A level that is like another one goes on to name only what differs, unless its board does.</summary>
    static string SayLess(string text, string like, string file)
    {
        var other = LevelText.Write(LevelText.Read(Path.Join(Path.GetDirectoryName(file), $"{like[Like.Length..].Trim()}.txt")));
        if (BoardOf(text) != BoardOf(other)) return text;
        var less = string.Join('\n', text.Split('\n').Except(other.Split('\n')).Prepend(like)) + "\n";
        return LevelText.Write(LevelText.Parse(less, file)) == text ? less : text;
    }

    static string BoardOf(string text) => text[text.IndexOf("\n\n", StringComparison.Ordinal)..];
}

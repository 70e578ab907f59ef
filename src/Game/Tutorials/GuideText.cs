using System.Globalization;
using Cubegrove.Game.App;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Tutorials;

/// <summary>
/// Reads a guide as a designer writes it, beside the level that it explains.
/// <code>
/// cells: 2 3, 6 3                         the cells that are lit: column and row, from the lower left of the level's picture
/// English: Balloons burst when …          the tip, in each language
/// </code>
/// </summary>
public static class GuideText
{
    /// <summary>Where the picture of a level lies, unless it says otherwise.</summary>
    const int Left = 46, Bottom = 78;

    /// <exception cref="FormatException">Something is wrong. The message begins with file and line, like that of a compiler.</exception>
    public static GuideFileRecord Read(string path) => Parse(File.ReadAllText(path), path);

    /// <inheritdoc cref="Read"/>
    public static GuideFileRecord Parse(string text, string name = "guide")
    {
        var guide = new GuideFileRecord();
        foreach (var (i, line) in text.Split('\n').Index())
        {
            if (line.Trim() is "" or ['#', ..]) continue;
            if (line.Split(':', 2) is not [var key, var value]) throw Wrong(i, "A line is a language or \"cells\", a colon and what belongs to it");
            if (key == "cells") guide.litCells.AddRange(value.Split(',').Select(cell => Cell(cell) ?? throw Wrong(i, $"\"{cell.Trim()}\" is no column and row")));
            else if (Enum.TryParse<LanguageType>(key, out var language)) guide.texts[language] = value.Trim();
            else throw Wrong(i, $"Nobody speaks \"{key}\"");
        }
        return guide.texts.HasEmptyText() ? throw Wrong(0, "The tip is missing in a language") : guide;

        FormatException Wrong(int line, string what) => new($"{name}({line + 1}): error LEVEL: {what}");
    }

    static GridPoint? Cell(string text) =>
        text.Split(' ', StringSplitOptions.RemoveEmptyEntries) is [var column, var row]
        && int.TryParse(column, NumberStyles.None, CultureInfo.InvariantCulture, out var x) && int.TryParse(row, NumberStyles.None, CultureInfo.InvariantCulture, out var y)
            ? new(Left + x, Bottom + y) : null;
}

using System.Globalization;
using Cubegrove.Baker.Texts;
using Cubegrove.Game.App;
using Cubegrove.Game.Board;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Baker.Levels;

/// <summary>
/// Creates the hints that levels show when they introduce something new. Each row of the table has the level, the pieces to
/// highlight, and the text in all languages: "15 grass" highlights all grass of level 15, "1 cube red" the red cubes of
/// level 1.
/// </summary>
static class GuideBaker
{
    public static void Bake(string table, OutputFolder levels, Mistakes mistakes)
    {
        TextRow[] rows = [.. TextRow.Read(table)];
        mistakes.AddAll(TextBaker.Check(rows));
        if (mistakes.Any) return;
        foreach (var row in rows.Where(static row => !row.IsHead)) mistakes.Try(() => Bake(row, levels));
    }

    static void Bake(TextRow row, OutputFolder levels)
    {
        if (row.Key.Split(' ') is not [var number, var kind, .. var colours]
            || !int.TryParse(number, NumberStyles.None, CultureInfo.InvariantCulture, out var level)
            || PieceNames.Find<EItemType>(kind) is not { } type)
            throw row.Mistake($"'{row.Key}' is not a level number followed by a kind of piece");
        EColorType[] wanted =
            [.. colours.Select(colour => PieceNames.Find<EColorType>(colour) ?? throw row.Mistake($"'{colour}' is not a colour"))];
        var guide = new GuideFileRecord();
        var levelFiles = Directory.EnumerateFiles(
            Path.GetDirectoryName(row.File)!, $"zvq_level_{level:0000}.txt", SearchOption.AllDirectories);
        var file = levelFiles.FirstOrDefault() ?? throw row.Mistake($"there is no level {level}");
        guide.litCells.AddRange(
            from cell in LevelText.Read(file).cells
            where cell.IsVisible && cell.KindsToExplain.Contains(type) && (wanted.Length == 0 || wanted.Contains(cell.color))
            select new GridPoint(cell.x, cell.y));
        if (guide.litCells.Count == 0) throw row.Mistake($"there is no {row.Key[(number.Length + 1)..]} in level {level}");
        foreach (var (language, text) in row.Texts.Index()) guide.texts[(LanguageType)language] = TextBaker.Finish(text);
        levels.Write($"zvqguide_{level:0000}.bytes", GuideFile.Write(guide));
    }
}

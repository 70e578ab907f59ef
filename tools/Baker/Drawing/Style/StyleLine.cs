namespace Cubegrove.Baker.Drawing.Style;

/// <summary>A line of palette.txt or materials.txt, of the form "name: words // comment".</summary>
sealed record StyleLine(Place Place, string Name, string[] Words)
{
    public static IEnumerable<StyleLine> Read(string file) =>
        from line in File.ReadLines(file).Index()
        let words = line.Item.Split("//")[0].Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)
        where words.Length > 0
        select new StyleLine(new(Path.GetFullPath(file), line.Index + 1), words[0].TrimEnd(':'), words[1..]);
}

namespace Cubegrove.Game.Board;

/// <summary>Writes a level as text that designers can read and edit.</summary>
partial class LevelText
{
    /// <summary>Position of the lower-left cell, unless the level sets another one.</summary>
    static readonly GridPoint DefaultCorner = new(46, 78);

    /// <exception cref="LevelException">The level can't be played, or the text format can't express it.</exception>
    public static string Write(LevelData level)
    {
        LevelCheck.EnsurePlayable(level, timed: level.moves == 0);
        List<int> board = [.. from cell in level.cells where cell.IsVisible orderby cell.y select cell.y];
        var (top, bottom) = (board[^1], board[0]);
        // reserve cells beside the board are never used
        var cells = level.cells.FindAll(cell => cell.IsVisible || cell.y > top || cell.y < bottom);
        var texts = cells.ToDictionary(static cell => new GridPoint(cell.x, cell.y), PieceText.Write);
        var widest = texts.Values.Max(static text => text.Length);
        var (left, right) = (cells.Min(static cell => cell.x), cells.Max(static cell => cell.x));
        var (lowest, highest) = (cells.Min(static cell => cell.y), cells.Max(static cell => cell.y));
        var drops = LevelLines.ParseDrops(level.dropText).Select(static drop => $"{PieceText.Write(drop)} {drop.weight}");

        List<string> lines =
        [
            $"moves: {(level.moves == 0 ? "none" : level.moves)}",
            $"score: {level.score3}",
            $"goals: {Write(LevelLines.ParseGoals(level.goalsText))}",
            $"drops: {string.Join(", ", drops)}",
        ];
        if (level.warmUpMoves > 0) lines.Add($"warmup: {level.warmUpMoves}");
        if (level.label != "") lines.Add($"label: {level.label.ReplaceLineEndings(" ")}");
        if (DefaultCorner != new GridPoint(left, bottom)) lines.Add($"at: {left} {bottom}");
        foreach (var curtains in level.curtains)
        {
            var (column, row) = (curtains.x - left, curtains.y - bottom);
            lines.Add($"curtains: {curtains.width}x{curtains.height} at {column} {row}, {Write(curtains.goals)}");
        }
        lines.Add("");
        if (highest > top) lines.AddRange(["above:", .. Rows(highest, top + 1), "board:"]);
        lines.AddRange(Rows(top, bottom));
        if (lowest < bottom) lines.AddRange(["below:", .. Rows(bottom - 1, lowest)]);
        return string.Join('\n', lines) + "\n";

        IEnumerable<string> Rows(int from, int to)
        {
            var columns = Enumerable.Range(left, right - left + 1);
            for (var y = from; y >= to; y--)
                yield return string.Join(' ', columns.Select(x => texts.GetValueOrDefault(new(x, y), ".").PadRight(widest))).TrimEnd();
        }
    }

    static string Write(List<LevelTarget> goals) => string.Join(", ", goals.Select(static goal =>
        goal.color == EColorType.none ? $"{goal.itemType} {goal.required}" : $"{goal.itemType} {goal.color} {goal.required}"));
}

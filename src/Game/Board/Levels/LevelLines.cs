using System.Globalization;
namespace Cubegrove.Game.Board;

/// <summary>Parses and writes the goals and drops of level files: one entry per line, with a comma after each field.</summary>
public static class LevelLines
{
    /// <summary>
    /// Returns the goals that require at least one item. Goals for bubbles, gold and grass may also require 0, since the board can change
    /// the number during the level.
    /// </summary>
    /// <exception cref="LevelException">A field is missing or isn't a number.</exception>
    public static List<LevelTarget> ParseGoals(string text)
    {
        var goals = new List<LevelTarget>();
        foreach (var fields in Lines(text, 3))
        {
            var goal = new LevelTarget
            {
                itemType = PieceNames.ItemType(fields[0]),
                color = PieceNames.ColorType(fields[1]),
                required = Number(fields[2]),
            };
            if (goal.itemType == EItemType.none) continue;
            if (goal.required > 0 || goal.itemType is EItemType.bubble or EItemType.gold_element or EItemType.grass) goals.Add(goal);
        }
        return goals;
    }

    /// <summary>Returns the entries of the drop table, each with its own weight.</summary>
    /// <exception cref="LevelException">A field is missing or isn't a number.</exception>
    public static List<DropEntry> ParseDrops(string text)
    {
        var drops = new List<DropEntry>();
        foreach (var fields in Lines(text, 4))
        {
            var drop = new DropEntry
            {
                itemType = PieceNames.ItemType(fields[0]),
                color = PieceNames.ColorType(fields[1]),
                layers = byte.TryParse(fields[2], CultureInfo.InvariantCulture, out var layers) ? layers : throw NoNumber(fields[2]),
                weight = Number(fields[3]),
            };
            if (drop.weight > 0) drops.Add(drop);
        }
        return drops;
    }

    /// <summary>
    /// Replaces each weight by the sum of the weights up to and including it. A random number then selects the first entry that isn't
    /// lower.
    /// </summary>
    /// <returns>The sum of all weights.</returns>
    public static int Accumulate(List<DropEntry> drops)
    {
        var sum = 0;
        foreach (var drop in drops) drop.weight = sum = checked(sum + drop.weight);
        return sum;
    }

    public static string GoalLine(EItemType type, EColorType colour, int count) => $"{type},{colour},{count},\n";

    public static string DropLine(EItemType type, EColorType colour, byte layers, int weight) => $"{type},{colour},{layers},{weight},\n";

    static IEnumerable<string[]> Lines(string text, int fields) =>
        from line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries)
        let parts = line.Split(',')
        select parts.Length >= fields ? parts : throw new LevelException($"A field is missing in \"{line}\"");

    static int Number(string field) =>
        int.TryParse(field, CultureInfo.InvariantCulture, out var number) ? number : throw NoNumber(field);

    static LevelException NoNumber(string field) => new($"\"{field}\" is no number that fits here");
}

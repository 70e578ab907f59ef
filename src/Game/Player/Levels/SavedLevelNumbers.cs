using System.Globalization;
using System.Text;
using Cubegrove.Game.Board;
namespace Cubegrove.Game.Player;

/// <summary>Returns the field of a level that is saved.</summary>
delegate ref int NumberOf(LevelInfo level);

/// <summary>Saves one number per level as a single text: in the order of the levels, with a comma after each number.</summary>
sealed class SavedLevelNumbers(string key, NumberOf number)
{
    readonly Saved<string> text = new(key);

    /// <summary>Loads the numbers into the levels. A missing or invalid number leaves the level's initial value.</summary>
    public void LoadInto(IReadOnlyList<LevelInfo> levels)
    {
        var all = text.Value.AsSpan();
        var index = 0;
        foreach (var range in all.Split(','))
        {
            if (index == levels.Count) break;
            if (int.TryParse(all[range], CultureInfo.InvariantCulture, out var saved)) number(levels[index]) = saved;
            index++;
        }
    }

    /// <param name="upTo">Index of the last level to save.</param>
    public void Save(IReadOnlyList<LevelInfo> levels, int upTo)
    {
        var all = new StringBuilder();
        for (var index = 0; index <= upTo && index < levels.Count; index++)
            all.Append(CultureInfo.InvariantCulture, $"{number(levels[index])},");
        text.Value = all.ToString();
    }
}

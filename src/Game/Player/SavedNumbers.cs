using System.Globalization;
namespace Cubegrove.Game.Player;

/// <summary>
/// An array of numbers, saved as one text with a comma after each. Missing or invalid numbers are read as 0.
/// </summary>
public sealed class SavedNumbers(string key, int count)
{
    readonly Saved<string> text = new(key);
    int[] numbers = [];
    string? parsedText;

    public IReadOnlyList<int> All => Read();

    public int this[int index]
    {
        get => Read()[index];
        set
        {
            int[] all = [.. Read()];
            all[index] = value;
            text.Value = string.Concat(all.Select(static number => string.Create(CultureInfo.InvariantCulture, $"{number},")));
        }
    }

    public void Clear() => text.Value = "";

    int[] Read()
    {
        if (text.Value == parsedText) return numbers;
        numbers = new int[count];
        parsedText = text.Value;
        foreach (var (index, part) in parsedText.Split(',').Take(count).Index())
            _ = int.TryParse(part, CultureInfo.InvariantCulture, out numbers[index]);
        return numbers;
    }
}

using System.Globalization;
namespace Cubegrove.Game.Player;

/// <summary>So many numbers, saved as one text with a comma after each. What is missing or no number is 0; what is too much is left out.</summary>
public sealed class SavedNumbers(string key, int count)
{
    readonly Saved<string> text = new(key);

    public IReadOnlyList<int> All => Read();

    public int this[int place]
    {
        get => Read()[place];
        set
        {
            var all = Read();
            all[place] = value;
            text.Value = string.Concat(all.Select(static number => string.Create(CultureInfo.InvariantCulture, $"{number},")));
        }
    }

    public void Clear() => text.Value = "";

    int[] Read()
    {
        var all = new int[count];
        foreach (var (place, part) in text.Value.Split(',').Take(count).Index()) _ = int.TryParse(part, CultureInfo.InvariantCulture, out all[place]);
        return all;
    }
}

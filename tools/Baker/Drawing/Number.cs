using System.Globalization;
namespace Cubegrove.Baker.Drawing;

static class Number
{
    public static bool Is(string word, out float number) =>
        float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out number) && float.IsFinite(number);

    public static float Read(string word) => Is(word, out var number) ? number : throw new Mistake($"'{word}' is not a number");

    /// <summary>Reads numbers that are separated by whitespace or commas.</summary>
    public static float[] List(string words) =>
        [.. words.Split([' ', ',', '\n', '\r', '\t'], StringSplitOptions.RemoveEmptyEntries).Select(Read)];

    /// <summary>Reads exactly "count" numbers.</summary>
    public static float[] List(string words, int count) =>
        List(words) is var numbers && numbers.Length == count ? numbers : throw new Mistake($"'{words}' should be {count} numbers");

    public static string Write(float number) => number.ToString("0.#####", CultureInfo.InvariantCulture);
}

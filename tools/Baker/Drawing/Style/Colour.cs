using System.Text.RegularExpressions;
using SkiaSharp;
namespace Cubegrove.Baker.Drawing.Style;

static partial class Colour
{
    /// <summary>Reads a colour of the form #rgb, #rgba, #rrggbb or #rrggbbaa.</summary>
    public static SKColor Read(string word)
    {
        if (!Hex().IsMatch(word)) throw new Mistake($"'{word}' is not a colour");
        var digits = word.Length is 4 or 5 ? string.Concat(word[1..].Select(digit => new string(digit, 2))) : word[1..];
        var number = Convert.ToUInt32(digits.PadRight(8, 'f'), 16);
        return new((byte)(number >> 24), (byte)(number >> 16), (byte)(number >> 8), (byte)number);
    }

    [GeneratedRegex("^#([0-9a-fA-F]{3,4}|[0-9a-fA-F]{6}|[0-9a-fA-F]{8})$")]
    private static partial Regex Hex();
}

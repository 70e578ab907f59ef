using System.Globalization;
using System.Text;
namespace Cubegrove.Engine.Lettering;

/// <summary>The characters From to To (exclusive) of a text, which are shown in their own colour.</summary>
public readonly record struct ColourSpan(int From, int To, uint Colour);

/// <summary>Reads texts with &lt;color=#rrggbb&gt;…&lt;/color&gt; tags. Anything else in angle brackets is plain text.</summary>
public static class Markup
{
    const string Begin = "<color=#", End = "</color>";
    /// <summary>Replaces a "&lt;" that must not begin a tag.</summary>
    const char Literal = '\ue000';

    /// <summary>Makes tags in a text ineffective. For texts by players that are inserted into texts of the game.</summary>
    public static string Escape(string text) => text.Replace('<', Literal);

    /// <summary>Returns the text without its tags, and the colours that they set.</summary>
    public static (string Plain, ColourSpan[] Colours) Read(string text)
    {
        text = Clean(text);
        if (!text.Contains(Begin)) return (text.Replace(Literal, '<'), []);
        var plain = new StringBuilder();
        var spans = new List<ColourSpan>();
        var open = new Stack<(int From, uint Colour)>();
        for (var at = 0; at < text.Length;)
        {
            var rest = text.AsSpan(at);
            var close = rest.StartsWith(Begin) ? rest.IndexOf('>') : 0;
            if (close > 0 && ReadColour(rest[Begin.Length..close]) is { } colour)
            {
                open.Push((plain.Length, colour));
                at += close + 1;
            }
            else if (rest.StartsWith(End) && open.TryPop(out var span))
            {
                spans.Add(new(span.From, plain.Length, span.Colour));
                at += End.Length;
            }
            else plain.Append(text[at++]);
        }
        return (plain.Replace(Literal, '<').ToString(), [.. spans]);
    }

    /// <summary>Reads six hexadecimal digits, or eight, whose alpha is ignored.</summary>
    static uint? ReadColour(ReadOnlySpan<char> digits) =>
        digits.Length is 6 or 8 && uint.TryParse(digits[..6], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var colour)
            ? colour : null;

    /// <summary>
    /// Replaces unpaired surrogates, which input methods and servers can send and the text shaper can't read, and turns CR
    /// LF into LF.
    /// </summary>
    public static string Clean(string text)
    {
        text = text.Replace("\r\n", "\n");
        foreach (var character in text)
            if (char.IsSurrogate(character)) return string.Concat(text.EnumerateRunes());
        return text;
    }
}

using System.Globalization;
using System.Text;
namespace Cubegrove.Engine.Lettering;

/// <summary>Characters From to To (exclusive) of a text that have a colour of their own.</summary>
public readonly record struct ColourSpan(int From, int To, uint Colour);

/// <summary>Reads texts with &lt;color=#rrggbb&gt;…&lt;/color&gt; in them. What is no such tag stays as it stands.</summary>
public static class Markup
{
    const string Begin = "<color=#", End = "</color>";
    /// <summary>Stands for a "&lt;" that begins no tag.</summary>
    const char Literal = '\ue000';

    /// <summary>For what players wrote and we put into a text of ours: no tag in it counts.</summary>
    public static string Escape(string text) => text.Replace('<', Literal);

    /// <summary>The text without its tags, and what they say.</summary>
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
            if (rest.StartsWith(Begin) && rest.IndexOf('>') is var close && close > 0 && ReadColour(rest[Begin.Length..close]) is { } colour)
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

    /// <summary>Six digits, or eight with an alpha that texts don't need.</summary>
    static uint? ReadColour(ReadOnlySpan<char> digits) =>
        digits.Length is 6 or 8 && uint.TryParse(digits[..6], NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var colour) ? colour : null;

    /// <summary>Half a character, as it can come from an input method or a server, would stop the typesetter; lines end in one way.</summary>
    public static string Clean(string text)
    {
        text = text.Replace("\r\n", "\n");
        foreach (var character in text)
            if (char.IsSurrogate(character)) return string.Concat(text.EnumerateRunes());
        return text;
    }
}

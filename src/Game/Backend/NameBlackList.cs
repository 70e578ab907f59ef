using System.Text.RegularExpressions;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Finds forbidden words in names and messages. The files contain one word per line. Words in content/config/BlackListText.txt
/// are forbidden as whole words. Words in BlackListSym.txt are also forbidden as parts of other words in names. Ordinary words
/// and names must not contain them, or names such as Nazim would be forbidden.
/// </summary>
public sealed class NameBlackList
{
    /// <summary>Number of other characters that may stand between two letters of a hidden word.</summary>
    const int MostBetween = 1;

    readonly string[] partialWords = Read("BlackListSym.txt");
    readonly HashSet<string> wholeWords = new(Read("BlackListText.txt"), StringComparer.OrdinalIgnoreCase);

    public static NameBlackList Instance => RunningGame.Get<NameBlackList>();

    static string[] Read(string file)
    {
        var text = GameUtils.ReadConfig(file) ?? "";
        return text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }

    /// <summary>Returns true if a name contains a forbidden word.</summary>
    public bool Filter(string name) => FilterText(name) || partialWords.Any(word => Holds(name, word));

    /// <summary>
    /// Returns true if a text contains a forbidden word. Only whole words count: "it was hit" also hides one, and words that are
    /// rude in one language are harmless in another.
    /// </summary>
    public bool FilterText(string text) => Regex.Split(text, @"\P{L}+").Any(wholeWords.Contains);

    /// <summary>Returns true if a text contains the letters of a word in their order, with few other characters between them.</summary>
    static bool Holds(string text, string word)
    {
        var at = -1;
        foreach (var (place, letter) in word.Index())
        {
            var next = text.IndexOf($"{letter}", at + 1, StringComparison.OrdinalIgnoreCase);
            if (next < 0 || place > 0 && next > at + 1 + MostBetween) return false;
            at = next;
        }
        return true;
    }
}

using System.Text.RegularExpressions;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Finds forbidden words in names and messages. The files contain one word per line. Words in content/config/BlackListText.txt
/// are forbidden as whole words. Words in BlackListSym.txt are also forbidden as parts of other words in names. So that file must not
/// contain parts of ordinary names: "nazi" would also forbid the name Nazim.
/// </summary>
public sealed class NameBlackList
{
    /// <summary>Largest number of other characters between two letters of a word, as in "w-o-r-d".</summary>
    const int MaxGap = 1;

    readonly string[] partialWords = Read("BlackListSym.txt");
    readonly HashSet<string> wholeWords = new(Read("BlackListText.txt"), StringComparer.OrdinalIgnoreCase);

    public static NameBlackList Instance => RunningGame.Get<NameBlackList>();

    static string[] Read(string file)
    {
        var text = GameUtils.ReadConfig(file) ?? "";
        return text.Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
    }

    /// <summary>Returns true if a name contains a forbidden word.</summary>
    public bool Filter(string name) => FilterText(name) || partialWords.Any(word => ContainsLetters(name, word));

    /// <summary>
    /// Returns true if a text contains a forbidden word. Only whole words count, because harmless texts such as "it was hit"
    /// contain the letters of rude ones.
    /// </summary>
    public bool FilterText(string text) => Regex.Split(text, @"\P{L}+").Any(wholeWords.Contains);

    /// <summary>Returns true if a text contains the letters of a word in their order, with few other characters between them.</summary>
    static bool ContainsLetters(string text, string word)
    {
        var last = -1;
        foreach (var (index, letter) in word.Index())
        {
            var next = text.IndexOf($"{letter}", last + 1, StringComparison.OrdinalIgnoreCase);
            if (next < 0 || index > 0 && next > last + 1 + MaxGap) return false;
            last = next;
        }
        return true;
    }
}

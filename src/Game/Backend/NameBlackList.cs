using System.Text.RegularExpressions;
namespace Cubegrove.Game.Backend;

/// <summary>
/// Words that players are spared from each other, one in each line. Those in content/config/BlackListText.txt are refused where they stand by themselves. Those in
/// BlackListSym.txt no name may hide in others either: they must be no part of ordinary words, or nobody could be called Nazim.
/// </summary>
public sealed class NameBlackList
{
    /// <summary>So many other characters may hide between two letters of a word.</summary>
    const int MostBetween = 1;

    readonly string[] hidden = Read("BlackListSym.txt");
    readonly HashSet<string> written = new(Read("BlackListText.txt"), StringComparer.OrdinalIgnoreCase);

    public static NameBlackList Instance => RunningGame.Get<NameBlackList>();

    static string[] Read(string file) => (GameUtils.ReadConfig(file) ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    /// <summary>Whether a name holds one of them.</summary>
    public bool Filter(string name) => FilterText(name) || hidden.Any(word => Holds(name, word));

    /// <summary>Whether a sentence does. Only whole words count there: "it was hit" hides one, too, and what is rude in one language is harmless in another.</summary>
    public bool FilterText(string text) => Regex.Split(text, @"\P{L}+").Any(written.Contains);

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

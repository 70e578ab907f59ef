namespace Cubegrove.Game.Backend;

/// <summary>Words that no name may hold: content/config/BlackListSym.txt, one in each line.</summary>
public sealed class NameBlackList
{
    /// <summary>So many other characters may hide between two letters of a word.</summary>
    const int MostBetween = 1;

    readonly string[] words = (GameUtils.ReadConfig("BlackListSym.txt") ?? "").Split('\n', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    public static NameBlackList Instance => RunningGame.Get<NameBlackList>();

    /// <summary>Whether the text holds one of them.</summary>
    public bool Filter(string text) => words.Any(word => Holds(text, word));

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

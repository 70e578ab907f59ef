namespace Cubegrove.Game.App.Look;

/// <summary>Shows a place in a ranking, with gold, silver and bronze for the first three.</summary>
public sealed class Medal : Picture
{
    readonly Text mTextRanking = Label(Violet);

    public Medal() : base("ui/place")
    {
        Width = 56;
        Add(mTextRanking);
    }

    /// <param name="place">Place, counted from 0.</param>
    /// <param name="text">Text to show instead of the number.</param>
    public void Show(int place, string? text = null)
    {
        Image = place < 3 ? $"ui/medal-{place + 1}" : "ui/place";
        mTextRanking.Show(text ?? $"{place + 1}");
    }
}

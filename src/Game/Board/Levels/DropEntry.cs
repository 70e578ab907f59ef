namespace Cubegrove.Game.Board;

/// <summary>One kind of piece that refills the board, and how often it comes.</summary>
public sealed class DropEntry
{
    public EItemType itemType;
    public EColorType color;
    public byte layers;
    /// <summary>On the board the cumulative bound: this weight and those of all entries before it.</summary>
    public int weight;

    // only the editor's
    public string spriteName = "", label = "";
}

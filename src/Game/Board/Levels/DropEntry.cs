namespace Cubegrove.Game.Board;

/// <summary>An entry of the drop table: a kind of piece that refills the board, and its weight.</summary>
public sealed class DropEntry
{
    public EItemType itemType;
    public EColorType color;
    public byte layers;
    /// <summary>
    /// Relative frequency of the entry. <see cref="LevelLines.Accumulate"/> replaces it by the sum of this weight and those of all entries
    /// before it.
    /// </summary>
    public int weight;

    public bool IsLike(DropEntry other) => (itemType, color, layers) == (other.itemType, other.color, other.layers);

    // used only by the editor
    public string spriteName = "", label = "";
}

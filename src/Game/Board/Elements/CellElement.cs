namespace Cubegrove.Game.Board;

/// <summary>What is seen of a cell: its ground, and the layers on it. Only the ground yet.</summary>
public sealed class CellElement : Node
{
    BoardCell mData = null!;

    public void Bind(BoardCell cell)
    {
        mData = cell;
        Refresh();
    }

    /// <summary>Shows the layers as they are now.</summary>
    public void Refresh() { }

    /// <summary>The joints of a chain net to its neighbours.</summary>
    public void RefreshChainNetEdges() { }

    /// <summary>A tap on a cell that can't be played, because of this layer.</summary>
    public void PlayTap(EItemType layer) { }

    /// <summary>Pieces have fallen out of the cell; it is the n-th in a wave.</summary>
    public void PlayGrassRustle(int index) { }
    /// <inheritdoc cref="PlayGrassRustle"/>
    public void ShakeCover(int index) { }

    public void TintBubble(uint colour) { }
    public void TintCage(uint colour) { }
}

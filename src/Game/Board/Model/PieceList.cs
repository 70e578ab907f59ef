namespace Cubegrove.Game.Board;

/// <summary>
/// The pieces of a level. Each piece keeps its index, and the index of a removed piece returns null. A loop over the list returns the
/// pieces that are still on the board, from the oldest to the newest. Pieces can be added and removed during the loop.
/// </summary>
public sealed class PieceList
{
    readonly List<BoardPieceInfo?> byIndex = [];
    /// <summary>The pieces for loops. Contains removed pieces until <see cref="Compact"/> is called.</summary>
    readonly List<BoardPieceInfo> ordered = [];
    bool hasRemovedPieces;

    /// <summary>Number of indices, including those of removed pieces.</summary>
    public int Count => byIndex.Count;

    public BoardPieceInfo? this[int index] => index >= 0 && index < byIndex.Count ? byIndex[index] : null;

    public void Add(BoardPieceInfo piece)
    {
        piece.index = byIndex.Count;
        byIndex.Add(piece);
        ordered.Add(piece);
    }

    public void Remove(BoardPieceInfo piece)
    {
        byIndex[piece.index] = null;
        hasRemovedPieces = true;
    }

    public void Clear()
    {
        byIndex.Clear();
        ordered.Clear();
    }

    /// <summary>Makes loops faster after pieces were removed. Must not be called during a loop.</summary>
    public void Compact()
    {
        if (!hasRemovedPieces) return;
        ordered.RemoveAll(piece => byIndex[piece.index] == null);
        hasRemovedPieces = false;
    }

    public Enumerator GetEnumerator() => new(this);

    public struct Enumerator(PieceList list)
    {
        int next;

        public BoardPieceInfo Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < list.ordered.Count)
            {
                Current = list.ordered[next++];
                if (list.byIndex[Current.index] != null) return true;
            }
            return false;
        }
    }
}

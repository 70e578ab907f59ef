namespace Cubegrove.Game.Board;

/// <summary>
/// The pieces of a level by index. Indices are never reused; the entry of a removed piece is null.
/// Enumeration returns the remaining pieces, the oldest first. Pieces may be added and removed during it.
/// </summary>
public sealed class PieceList
{
    readonly List<BoardPieceInfo?> byIndex = [];
    readonly List<BoardPieceInfo> present = [];
    bool hasRemovedPieces;

    public int Count => byIndex.Count;

    public BoardPieceInfo? this[int index] => index >= 0 && index < byIndex.Count ? byIndex[index] : null;

    public void Add(BoardPieceInfo piece)
    {
        piece.index = byIndex.Count;
        byIndex.Add(piece);
        present.Add(piece);
    }

    public void Remove(BoardPieceInfo piece)
    {
        byIndex[piece.index] = null;
        hasRemovedPieces = true;
    }

    public void Clear()
    {
        byIndex.Clear();
        present.Clear();
    }

    /// <summary>
    /// Drops removed pieces from the enumeration, so that it stays fast in long levels. Must not be called during an enumeration.
    /// </summary>
    public void Tidy()
    {
        if (!hasRemovedPieces) return;
        present.RemoveAll(piece => byIndex[piece.index] == null);
        hasRemovedPieces = false;
    }

    public Enumerator GetEnumerator() => new(this);

    public struct Enumerator(PieceList list)
    {
        int next;

        public BoardPieceInfo Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < list.present.Count)
            {
                Current = list.present[next++];
                if (list.byIndex[Current.index] != null) return true;
            }
            return false;
        }
    }
}

namespace Cubegrove.Game.Board;

/// <summary>
/// The pieces of a level by their index. An index is never used twice, and nothing stands at that of a piece which is gone.
/// Whoever goes through the list meets the pieces that are there, the oldest first; pieces may come and go meanwhile.
/// </summary>
public sealed class PieceList
{
    readonly List<BoardPieceInfo?> byIndex = [];
    readonly List<BoardPieceInfo> there = [];
    bool someLeft;

    public int Count => byIndex.Count;

    public BoardPieceInfo? this[int index] => index >= 0 && index < byIndex.Count ? byIndex[index] : null;

    public void Add(BoardPieceInfo piece)
    {
        piece.index = byIndex.Count;
        byIndex.Add(piece);
        there.Add(piece);
    }

    public void Remove(BoardPieceInfo piece)
    {
        byIndex[piece.index] = null;
        someLeft = true;
    }

    public void Clear()
    {
        byIndex.Clear();
        there.Clear();
    }

    /// <summary>Forgets those that have left, so that a long level is as quick as a short one. While nobody goes through the list.</summary>
    public void Tidy()
    {
        if (!someLeft) return;
        there.RemoveAll(piece => byIndex[piece.index] == null);
        someLeft = false;
    }

    public Enumerator GetEnumerator() => new(this);

    public struct Enumerator(PieceList list)
    {
        int next;

        public BoardPieceInfo Current { get; private set; } = null!;

        public bool MoveNext()
        {
            while (next < list.there.Count)
            {
                Current = list.there[next++];
                if (list.byIndex[Current.index] != null) return true;
            }
            return false;
        }
    }
}

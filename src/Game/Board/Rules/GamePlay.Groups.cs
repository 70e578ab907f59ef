namespace Cubegrove.Game.Board;

/// <summary>
/// Finds groups of neighbouring pieces that are removed together. They are searched again only if a piece was added, removed, moved or
/// changed.
/// </summary>
partial class GamePlay
{
    /// <summary>Smallest number of cubes that creates each special piece.</summary>
    const int RocketGroup = 5, BombGroup = 7, BallGroup = 9;

    /// <summary>Groups that include falling pieces. Cubes show hints for them.</summary>
    readonly List<CubeGroup> hintGroups = [];
    /// <summary>Groups without falling pieces.</summary>
    readonly List<CubeGroup> restingGroups = [];
    /// <summary>Groups of cubes only, to check whether a move is left or the board must be shuffled.</summary>
    readonly List<CubeGroup> shuffleGroups = [];
    int piecesInGroups;

    /// <summary>Groups that a tap on one of their pieces removes.</summary>
    public List<CubeGroup> tapGroups { get; private set; } = [];

    /// <summary>Returns the special piece that a group of this many cubes creates, or none.</summary>
    public static EItemType SpecialOf(int cubes) => cubes switch
    {
        < RocketGroup => EItemType.none,
        < BombGroup => EItemType.rocket,
        < BallGroup => EItemType.bomb,
        _ => EItemType.colorBall,
    };

    void FindGroups()
    {
        if (HavePiecesChanged()) GatherGroups();
        ShowHints();
    }

    bool HavePiecesChanged()
    {
        var (changed, count) = (false, 0);
        foreach (var piece in pieces)
        {
            var standing = new Standing(KindOf(piece), piece.Place, piece.falling);
            changed |= standing != piece.standing;
            piece.standing = standing;
            if (standing.Kind != GroupCellKind.none) count++;
        }
        changed |= count != piecesInGroups;                  // a piece was removed
        piecesInGroups = count;
        return changed;
    }

    void GatherGroups()
    {
        var someFall = false;
        foreach (var piece in pieces)
        {
            piece.groupKind = piece.standing.Kind;
            someFall |= piece.falling;
        }
        Gather(hintGroups);
        tapGroups = someFall ? restingGroups : hintGroups;
        if (!someFall) return;
        foreach (var piece in pieces) piece.groupKind = piece.falling ? GroupCellKind.none : piece.standing.Kind;
        Gather(restingGroups);
    }

    void FindCubeGroups()
    {
        foreach (var piece in pieces) piece.groupKind = piece.type == EItemType.cube ? KindOf(piece) : GroupCellKind.none;
        Gather(shuffleGroups);
    }

    GroupCellKind KindOf(BoardPieceInfo piece)
    {
        if (cellGrid[piece.Place] is { IsCovered: true }) return GroupCellKind.none;
        if (piece.type == EItemType.cube) return (GroupCellKind)piece.color;
        return piece.activatable && IsSimpleSpecial(piece.type) ? GroupCellKind.prop : GroupCellKind.none;
    }

    /// <summary>Fills the list with groups of neighbouring pieces that have the same <see cref="BoardPieceInfo.groupKind"/>.</summary>
    void Gather(List<CubeGroup> groups)
    {
        var count = 0;
        foreach (var piece in pieces)
        {
            if (piece.groupKind == GroupCellKind.none) continue;
            if (count == groups.Count) groups.Add(new());
            Gather(piece, groups[count++].members);
        }
        for (; count < groups.Count; count++) groups[count].members.Clear();
    }

    void Gather(BoardPieceInfo first, List<int> members)
    {
        var kind = first.groupKind;
        members.Clear();
        Take(first);
        for (var i = 0; i < members.Count; i++)              // Take adds members during the loop
        {
            var piece = pieces[members[i]]!;
            foreach (var side in GridPoint.Sides)
                if (PieceAt(piece.Place + side) is { } neighbour && neighbour.groupKind == kind) Take(neighbour);
        }

        void Take(BoardPieceInfo piece)
        {
            piece.groupKind = GroupCellKind.none;
            members.Add(piece.index);
        }
    }

    /// <summary>
    /// Tells each piece the size of its group, so that cubes can show which special piece a tap would create. Large groups are updated only
    /// after all their pieces have landed.
    /// </summary>
    void ShowHints()
    {
        var shows = status.specialsEnabled && !status.goalsReached;
        foreach (var group in hintGroups)
        {
            var size = group.members.Count;
            if (size >= RocketGroup && AnyFalls(group)) continue;
            foreach (var index in group.members)
            {
                var piece = pieces[index]!;
                if (piece.groupSize == (shows ? size : 0)) continue;
                piece.groupSize = shows ? size : 0;
                ElementOf(piece)?.Refresh();
            }
        }
    }

    bool AnyFalls(CubeGroup group)
    {
        foreach (var index in group.members)
            if (pieces[index]!.falling) return true;
        return false;
    }

    /// <summary>Returns the indices of all pieces in the group of a piece, or null if it has no group.</summary>
    public List<int>? GetGroupOfPiece(int index)
    {
        foreach (var group in tapGroups)
            if (group.members.Contains(index)) return group.members;
        return null;
    }
}

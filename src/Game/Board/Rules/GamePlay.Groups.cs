namespace Cubegrove.Game.Board;

/// <summary>Which pieces touch and go together. Looked up anew when one of them has come, gone, moved or changed.</summary>
partial class GamePlay
{
    const int RocketGroup = 5, BombGroup = 7, BallGroup = 9;

    /// <summary>With the pieces that fall; without them; and the cubes alone, to see whether there is a move left.</summary>
    readonly List<CubeGroup> hintGroups = [], restingGroups = [], shuffleGroups = [];
    int piecesInGroups;

    /// <summary>The groups that burst when one of them is tapped.</summary>
    public List<CubeGroup> tapGroups { get; private set; } = [];

    /// <summary>The special piece that a group of so many cubes leaves.</summary>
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
        changed |= count != piecesInGroups;                  // one has gone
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

    /// <summary>Puts each piece that has a kind into the group of those that touch and are of the same.</summary>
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
        for (var i = 0; i < members.Count; i++)              // it grows meanwhile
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

    /// <summary>Each cube shows what a tap would make. A large group waits for its last member to land.</summary>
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

    /// <summary>The members of its group, or none if it is in no group.</summary>
    public List<int>? GetGroupOfPiece(int index)
    {
        foreach (var group in tapGroups)
            if (group.members.Contains(index)) return group.members;
        return null;
    }
}

namespace Cubegrove.Game.Board;

/// <summary>
/// Finds groups of neighbouring pieces that a tap removes together: cubes of one colour, or special pieces. The search runs only after a
/// piece was added, removed, moved or changed.
/// </summary>
partial class GamePlay
{
    /// <summary>Smallest number of cubes that creates each special piece.</summary>
    const int RocketGroup = 5, BombGroup = 7, BallGroup = 9;

    /// <summary>Groups that include falling pieces. Their cubes show which special piece a tap would create.</summary>
    readonly List<CubeGroup> hintGroups = [];
    /// <summary>Groups without falling pieces.</summary>
    readonly List<CubeGroup> restingGroups = [];
    /// <summary>Groups of cubes only. The board is shuffled if none of them can be tapped.</summary>
    readonly List<CubeGroup> shuffleGroups = [];
    int piecesInGroups;

    /// <summary>
    /// Groups for taps: the pieces of a group are removed together. A piece without such neighbours is a group of its own.
    /// </summary>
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
        if (HavePiecesChanged()) UpdateGroups();
        ShowHints();
    }

    bool HavePiecesChanged()
    {
        var (changed, count) = (false, 0);
        foreach (var piece in pieces)
        {
            var groupState = new GroupState(GroupKindOf(piece), piece.Place, piece.falling);
            changed |= groupState != piece.groupState;
            piece.groupState = groupState;
            if (groupState.Kind != GroupCellKind.none) count++;
        }
        changed |= count != piecesInGroups;                  // a piece was removed
        piecesInGroups = count;
        return changed;
    }

    void UpdateGroups()
    {
        var someFall = false;
        foreach (var piece in pieces)
        {
            piece.groupKind = piece.groupState.Kind;
            someFall |= piece.falling;
            if (piece.groupKind == GroupCellKind.none) SetGroupSize(piece, 0);         // it has fallen into grass, for example
        }
        CollectGroups(hintGroups);
        tapGroups = someFall ? restingGroups : hintGroups;
        if (!someFall) return;
        foreach (var piece in pieces) piece.groupKind = piece.falling ? GroupCellKind.none : piece.groupState.Kind;
        CollectGroups(restingGroups);
    }

    void FindCubeGroups()
    {
        foreach (var piece in pieces) piece.groupKind = piece.type == EItemType.cube ? GroupKindOf(piece) : GroupCellKind.none;
        CollectGroups(shuffleGroups);
    }

    GroupCellKind GroupKindOf(BoardPieceInfo piece)
    {
        if (cellGrid[piece.Place] is { IsCovered: true }) return GroupCellKind.none;
        if (piece.type == EItemType.cube) return (GroupCellKind)piece.color;
        return piece.activatable && IsSimpleSpecial(piece.type) ? GroupCellKind.prop : GroupCellKind.none;
    }

    /// <summary>Fills the list with groups of neighbouring pieces that have the same <see cref="BoardPieceInfo.groupKind"/>.</summary>
    void CollectGroups(List<CubeGroup> groups)
    {
        var count = 0;
        foreach (var piece in pieces)
        {
            if (piece.groupKind == GroupCellKind.none) continue;
            if (count == groups.Count) groups.Add(new());
            CollectGroup(piece, groups[count++].members);
        }
        for (; count < groups.Count; count++) groups[count].members.Clear();
    }

    void CollectGroup(BoardPieceInfo first, List<int> members)
    {
        var kind = first.groupKind;
        members.Clear();
        AddMember(first);
        for (var i = 0; i < members.Count; i++)              // AddMember adds members during the loop
        {
            var piece = pieces[members[i]]!;
            foreach (var side in GridPoint.Sides)
                if (PieceAt(piece.Place + side) is { } neighbour && neighbour.groupKind == kind) AddMember(neighbour);
        }

        void AddMember(BoardPieceInfo piece)
        {
            piece.groupKind = GroupCellKind.none;
            members.Add(piece.index);
        }
    }

    /// <summary>
    /// Sets the size of its group in each piece, so that cubes can show which special piece a tap would create. Groups that would create
    /// one are updated only when all their pieces have landed.
    /// </summary>
    void ShowHints()
    {
        var shows = status.specialsEnabled && !status.goalsReached;
        foreach (var group in hintGroups)
        {
            var size = group.members.Count;
            if (size >= RocketGroup && AnyFalls(group)) continue;
            foreach (var index in group.members) SetGroupSize(pieces[index]!, shows ? size : 0);
        }
    }

    void SetGroupSize(BoardPieceInfo piece, int size)
    {
        if (piece.groupSize == size) return;
        piece.groupSize = size;
        ElementOf(piece)?.Refresh();
    }

    bool AnyFalls(CubeGroup group)
    {
        foreach (var index in group.members)
            if (pieces[index]!.falling) return true;
        return false;
    }

    /// <summary>Returns the indices of all pieces in the group of a piece. Returns null if the piece can't be tapped.</summary>
    public List<int>? GetGroupOfPiece(int index)
    {
        foreach (var group in tapGroups)
            if (group.members.Contains(index)) return group.members;
        return null;
    }
}

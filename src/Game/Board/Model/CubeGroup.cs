namespace Cubegrove.Game.Board;

/// <summary>Pieces that touch and go together.</summary>
public sealed class CubeGroup
{
    public readonly List<int> members = [];
}

public sealed class GroupSearchCell
{
    public int pieceIndex;
    public GroupCellKind kind;
    /// <summary>−1: not yet found by the search.</summary>
    public int groupId = -1;
}

/// <summary>What can stand together. The cube colours have the numbers of <see cref="EColorType"/>.</summary>
public enum GroupCellKind { none, cube_yellow, cube_red, cube_blue, cube_green, cube_purple, cube_orange, prop, shelf, others }

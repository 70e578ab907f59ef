namespace Cubegrove.Game.Board;

/// <summary>Pieces that touch and go together, by their index.</summary>
public sealed class CubeGroup
{
    public readonly List<int> members = [];
}

/// <summary>What can stand together. The cube colours have the numbers of <see cref="EColorType"/>.</summary>
public enum GroupCellKind { none, cube_yellow, cube_red, cube_blue, cube_green, cube_purple, cube_orange, prop, others }

/// <summary>All of a piece that groups depend on.</summary>
public readonly record struct Standing(GroupCellKind Kind, GridPoint Place, bool Falls);

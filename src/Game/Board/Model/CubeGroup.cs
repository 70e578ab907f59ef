namespace Cubegrove.Game.Board;

/// <summary>Indices of neighbouring pieces that are removed together.</summary>
public sealed class CubeGroup
{
    public readonly List<int> members = [];
}

/// <summary>Kinds of pieces that form groups. The values of the cube colours equal those of <see cref="EColorType"/>.</summary>
public enum GroupCellKind { none, cube_yellow, cube_red, cube_blue, cube_green, cube_purple, cube_orange, prop, others }

/// <summary>The properties of a piece on which groups depend. Groups are searched again when one of them changes.</summary>
public readonly record struct Standing(GroupCellKind Kind, GridPoint Place, bool Falls);

namespace Cubegrove.Game.Board;

/// <summary>Indices of neighbouring pieces that are removed together.</summary>
public sealed class CubeGroup
{
    public readonly List<int> members = [];
}

/// <summary>
/// Kinds of pieces that form groups: cubes of each colour, special pieces (prop), and parts of a shelf or wall (others). The values of the
/// cube colours are those of <see cref="EColorType"/>.
/// </summary>
public enum GroupCellKind { none, cube_yellow, cube_red, cube_blue, cube_green, cube_purple, cube_orange, prop, others }

/// <summary>The properties of a piece on which groups depend. Groups are searched again when one of them changes.</summary>
public readonly record struct GroupState(GroupCellKind Kind, GridPoint Place, bool Falls);

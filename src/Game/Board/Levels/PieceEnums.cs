using System.Numerics;
namespace Cubegrove.Game.Board;

// Level files hold these numbers and names.

/// <summary>autoMax on a piece: the drop table picks the colour. In a goal: any colour.</summary>
public enum EColorType { none, yellow, red, blue, green, purple, orange, autoMax }

/// <summary>none on a compass: a random one.</summary>
public enum EDir { none, up, right, down, left }

/// <summary>randomDir becomes one of the other two when the piece is made.</summary>
public enum ERocketType { horizontal, vertical, randomDir }

/// <summary>none on a penguin: a random one of the other two.</summary>
public enum EOpenStatus { none, open, close }

static class PieceWords
{
    extension(EColorType colour)
    {
        /// <summary>One of the six colours of cubes.</summary>
        public bool IsOfCubes => colour is > EColorType.none and < EColorType.autoMax;
    }

    extension(EDir direction)
    {
        public EDir Clockwise => direction >= EDir.left ? EDir.up : direction + 1;

        /// <summary>One step that way.</summary>
        public Vector2 Ahead => direction switch { EDir.up => Vector2.UnitY, EDir.down => -Vector2.UnitY, EDir.right => Vector2.UnitX, _ => -Vector2.UnitX };
    }
}

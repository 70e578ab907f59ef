using System.Numerics;
namespace Cubegrove.Game.Board;

// Level files contain the numbers and names of these values, so neither can change.

/// <summary>Colours. For a piece, autoMax means a random colour from the drop table; for a goal, any colour.</summary>
public enum EColorType { none, yellow, red, blue, green, purple, orange, autoMax }

/// <summary>Directions. For a compass, none means a random direction.</summary>
public enum EDir { none, up, right, down, left }

/// <summary>Directions in which a rocket flies. randomDir is replaced by one of the others when the piece is created.</summary>
public enum ERocketType { horizontal, vertical, randomDir }

/// <summary>States of pieces that open and close. none is replaced by a random state when the piece is created.</summary>
public enum EOpenStatus { none, open, close }

static class PieceEnumExtensions
{
    extension(EColorType colour)
    {
        /// <summary>True for the six colours that cubes can have.</summary>
        public bool IsCubeColour => colour is > EColorType.none and < EColorType.autoMax;
    }

    extension(EDir direction)
    {
        public EDir Clockwise => direction >= EDir.left ? EDir.up : direction + 1;

        /// <summary>Unit vector in this direction.</summary>
        public Vector2 UnitVector => direction switch
        {
            EDir.up => Vector2.UnitY,
            EDir.down => -Vector2.UnitY,
            EDir.right => Vector2.UnitX,
            _ => -Vector2.UnitX,
        };
    }
}

using System.Globalization;
using System.Numerics;
using System.Text;
namespace Cubegrove.Game.Events;

/// <summary>
/// Outlines of a jigsaw's pieces. Each seam between two pieces has a tab, a round knob of one piece that fits into the other.
/// </summary>
/// <param name="Up">One word for each column, with a letter for each of the three seams between its pieces, from below: ^ for a tab of the
/// lower piece, v for one of the upper.</param>
/// <param name="Aside">One word for each of the three seams between the columns, with a letter for each of its four rows, from below: > for
/// a tab of the left piece, &lt; for one of the right.</param>
public sealed record PuzzleTabs(string Up, string Aside)
{
    const int Side = PuzzlePieceStore.Side;

    /// <summary>Length of a tab, where 1 is the side of a piece.</summary>
    public const float Reach = .235f;

    /// <summary>
    /// Control points for the first half of a tab:
    /// X runs along the side of the piece from 0 to 1, Y outwards. The second half is its mirror image.
    /// </summary>
    static readonly Vector2[] HalfTab =
    [
        new(.16f, -.03f), new(.42f, -.07f), new(.4f, .03f),
        new(.385f, .08f), new(.31f, .09f), new(.31f, .15f),
        new(.31f, .2f), new(.39f, Reach), new(.5f, Reach),
    ];

    readonly string[] up = Up.Split(' '), aside = Aside.Split(' ');

    /// <summary>
    /// Returns the outline of a piece as an SVG path, for a cell with that upper left corner and side. Y grows downwards.
    /// </summary>
    public string Outline(int piece, float left, float top, float size)
    {
        var (column, row) = (piece / Side, piece % Side);
        var path = new StringBuilder("M");
        Add(default);
        Draw(new(0, 0), new(1, 0), row == Side - 1 ? 0 : up[column][row] == '^' ? 1 : -1);
        Draw(new(1, 0), new(1, 1), column == Side - 1 ? 0 : aside[column][row] == '>' ? 1 : -1);
        Draw(new(1, 1), new(0, 1), row == 0 ? 0 : up[column][row - 1] == 'v' ? 1 : -1);
        Draw(new(0, 1), new(0, 0), column == 0 ? 0 : aside[column - 1][row] == '<' ? 1 : -1);
        return path.Append('Z').ToString();

        // sides are drawn clockwise, so that outwards is always to the left
        void Draw(Vector2 from, Vector2 to, int tab)
        {
            var way = to - from;
            var outwards = new Vector2(way.Y, -way.X) * tab;
            if (tab != 0)
            {
                path.Append('C');
                foreach (var point in HalfTab) Add(from + way * point.X + outwards * point.Y);
                foreach (var point in HalfTab[..^1].Reverse()) Add(to - way * point.X + outwards * point.Y);
            }
            else path.Append('L');
            Add(to);
        }

        void Add(Vector2 point) => path.Append(CultureInfo.InvariantCulture, $" {left + point.X * size} {top + point.Y * size}");
    }
}

using System.Globalization;
using System.Numerics;
using System.Text;
namespace Cubegrove.Game.Events;

/// <summary>Where the tabs of a puzzle point, so that its pieces fit into each other.</summary>
/// <param name="Up">A word for each column: the three seams between its pieces, from below. ^ is a tab of the lower piece, v one of the upper.</param>
/// <param name="Aside">A word for each of the three seams between the columns, its four pieces from below. > is a tab of the left piece.</param>
public sealed record PuzzleTabs(string Up, string Aside)
{
    const int Side = PuzzlePieceStore.Side;

    /// <summary>How far a tab reaches into its neighbour; the side of a piece is 1.</summary>
    public const float Reach = .235f;

    /// <summary>Along a side from 0 to 1 and out of it: the shoulder, the neck, and half of the head. The other half is its mirror image.</summary>
    static readonly Vector2[] HalfTab = [new(.16f, -.03f), new(.42f, -.07f), new(.4f, .03f), new(.385f, .08f), new(.31f, .09f), new(.31f, .15f), new(.31f, .2f), new(.39f, Reach), new(.5f, Reach)];

    readonly string[] up = Up.Split(' '), aside = Aside.Split(' ');

    /// <summary>The form of a piece as a path around its cell, which begins there. Y grows downwards.</summary>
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

        // clockwise, so that "out" lies to the left of the way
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

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Pictures that depend on neighbouring cells: the frame of the board, which never changes, and the links of chain nets.</summary>
partial class CellElement
{
    /// <summary>Length of the edge pictures, in board units.</summary>
    const float EdgeLength = 84 * GamePlay.Scale_X / 128;
    /// <summary>
    /// Distance from the centre of the cell to the end of an edge, as a share of <see cref="EdgeLength"/>: at an outer corner, at an inner
    /// corner, and where the edge of the next cell continues.
    /// </summary>
    const float AtCorner = 42f / 84, AtBend = 28f / 84, AtNext = 64f / 84;
    /// <summary>
    /// Overlap of neighbouring pictures, as a share of <see cref="EdgeLength"/>. Their ends are slightly transparent, so without it there
    /// would be gaps, and with a larger one dark spots.
    /// </summary>
    const float Overlap = .03f;

    Sprite? mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom;

    BoardCell? Neighbour(int right, int up) => Board.cellGrid[mData.x + right, mData.y + up];
    bool HasNeighbour(int right, int up) => Neighbour(right, up) != null;

    /// <summary>Adds the frame on the sides where the cell has no neighbour.</summary>
    void BuildFrame()
    {
        bool left = HasNeighbour(-1, 0), right = HasNeighbour(1, 0), above = HasNeighbour(0, 1), below = HasNeighbour(0, -1);
        if (left && right && above && below) return;

        // outer corners; the method End adds the inner ones
        var leftTop = Corner("left-top", !left && !above && !HasNeighbour(-1, 1));
        var rightTop = Corner("right-top", !right && !above && !HasNeighbour(1, 1));
        var leftBottom = Corner("left-bottom", !left && !below && !HasNeighbour(-1, -1));
        var rightBottom = Corner("right-bottom", !right && !below && !HasNeighbour(1, -1));

        if (!above) Edge("top", new(0, .515f), End(leftTop, 0, -1, 1), End(rightTop, 1, 1, 1), Vector2.UnitX);
        if (!right) Edge("right", new(.445f, 0), End(rightBottom, 3, 1, -1), End(rightTop, 2, 1, 1), Vector2.UnitY);
        if (!below) Edge("bottom", new(0, -.515f), End(leftBottom, 4, -1, -1), End(rightBottom, 5, 1, -1), Vector2.UnitX);
        if (!left) Edge("left", new(-.445f, 0), End(leftBottom, 7, -1, -1), End(leftTop, 6, -1, 1), Vector2.UnitY);
    }

    /// <summary>Returns where an edge ends, and adds the inner corner if there is one.</summary>
    /// <param name="hasCorner">True if the edge ends at an outer corner.</param>
    /// <param name="bend">Number of the picture for the inner corner.</param>
    /// <param name="right">Position of the diagonal neighbour at this end, together with <paramref name="up"/>.</param>
    float End(bool hasCorner, int bend, int right, int up) =>
        hasCorner ? AtCorner : Corner($"inner-{bend}", HasNeighbour(right, up)) ? AtBend : AtNext;

    /// <summary>Adds the picture of a corner if <paramref name="shown"/> is true, and returns <paramref name="shown"/>.</summary>
    bool Corner(string name, bool shown)
    {
        if (shown) AddRim(name);
        return shown;
    }

    /// <param name="from">Length of the edge from its middle to the left or downwards.</param>
    /// <param name="to">Length of the edge from its middle to the right or upwards.</param>
    /// <param name="along">Direction of the edge: a unit vector to the right or upwards.</param>
    void Edge(string name, Vector2 place, float from, float to, Vector2 along)
    {
        var edge = AddRim(name);
        edge.Position = place + along * (to - from) / 2 * EdgeLength;
        edge.Scale += along * (from + to + Overlap - 1);
    }

    Sprite AddRim(string name)
    {
        var rim = new Sprite($"board/frame-{name}") { Depth = .5f };
        middle.Add(rim);
        return rim;
    }

    /// <summary>
    /// Updates the links from a chain net to the nets to its right and below it, and the rail on which it hangs at the top of a column.
    /// </summary>
    public void RefreshChainNetEdges()
    {
        if (mData.chainNet != 1)
        {
            foreach (var link in (ReadOnlySpan<Sprite?>)[mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom])
                link?.Image = "";
            return;
        }
        var isTop = Board.IsColumnTop(mData.x, mData.y);
        var right = Neighbour(1, 0) is { chainNet: > 0 };
        Link(ref mChainNet_Top, "top", isTop);
        Link(ref mChainNet_TopRight, "top-right", isTop && right && Board.IsColumnTop(mData.x + 1, mData.y));
        Link(ref mChainNet_Right, "right", right);
        Link(ref mChainNet_Bottom, "bottom", Neighbour(0, -1) is { chainNet: > 0 });
    }

    void Link(ref Sprite? link, string name, bool shown) =>
        Show(ref link, shown ? $"board/net-{name}" : "", middle, mChainNet!.Depth - .0002f);
}

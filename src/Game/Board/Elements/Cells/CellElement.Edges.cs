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
    /// Overlap of neighbouring pictures, as a share of <see cref="EdgeLength"/>. It hides gaps between their soft ends; a larger one would
    /// be visible as dark spots.
    /// </summary>
    const float Overlap = .03f;

    Sprite? mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom;

    BoardCell? Neighbour(int right, int up) => Board.cellGrid[mData.x + right, mData.y + up];
    bool Has(int right, int up) => Neighbour(right, up) != null;

    void BuildOutline()
    {
        bool left = Has(-1, 0), right = Has(1, 0), above = Has(0, 1), below = Has(0, -1);
        if (left && right && above && below) return;

        // outer corners; inner corners are added by End
        var leftTop = Corner("left-top", !left && !above && !Has(-1, 1));
        var rightTop = Corner("right-top", !right && !above && !Has(1, 1));
        var leftBottom = Corner("left-bottom", !left && !below && !Has(-1, -1));
        var rightBottom = Corner("right-bottom", !right && !below && !Has(1, -1));

        if (!above) Edge("top", new(0, .515f), End(leftTop, 0, -1, 1), End(rightTop, 1, 1, 1), Vector2.UnitX);
        if (!right) Edge("right", new(.445f, 0), End(rightBottom, 3, 1, -1), End(rightTop, 2, 1, 1), Vector2.UnitY);
        if (!below) Edge("bottom", new(0, -.515f), End(leftBottom, 4, -1, -1), End(rightBottom, 5, 1, -1), Vector2.UnitX);
        if (!left) Edge("left", new(-.445f, 0), End(leftBottom, 7, -1, -1), End(leftTop, 6, -1, 1), Vector2.UnitY);
    }

    /// <summary>Returns where an edge ends, and adds the inner corner if there is one.</summary>
    float End(bool hasCorner, int bend, int right, int up) =>
        hasCorner ? AtCorner : Corner($"inner-{bend}", Has(right, up)) ? AtBend : AtNext;

    bool Corner(string name, bool shown)
    {
        if (shown) AddRim(name);
        return shown;
    }

    /// <param name="from">Length of the edge to the left or downwards.</param>
    /// <param name="to">Length of the edge to the right or upwards.</param>
    /// <param name="along">Axis of the edge.</param>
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

    /// <summary>Updates the links of a chain net to the nets beside and below it, and its rail at the top of a column.</summary>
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

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>What depends on the cells around: the board's rim, which never changes, and the links between chain nets.</summary>
partial class CellElement
{
    /// <summary>How far an edge is stretched, and moved, towards an end that no corner covers.</summary>
    const float Stretch = 1.8f, Move = .2f;
    /// <summary>Edges lie a little over the corners, so that no gap is seen.</summary>
    const float Overlap = .04f;

    Sprite? mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom;

    BoardCell? Neighbour(int right, int up) => Board.cellGrid[mData.x + right, mData.y + up];
    bool Has(int right, int up) => Neighbour(right, up) != null;

    void BuildOutline()
    {
        bool left = Has(-1, 0), right = Has(1, 0), above = Has(0, 1), below = Has(0, -1);
        if (left && right && above && below) return;

        // a corner is covered by an outer piece of the rim, or by an inner one that leads round the neighbour's corner
        var leftTop = Corner("left-top", !left && !above && !Has(-1, 1));
        var rightTop = Corner("right-top", !right && !above && !Has(1, 1));
        var leftBottom = Corner("left-bottom", !left && !below && !Has(-1, -1));
        var rightBottom = Corner("right-bottom", !right && !below && !Has(1, -1));

        if (!above) Edge("top", new(0, .515f), leftTop | Inner(0, -1, 1), rightTop | Inner(1, 1, 1), Vector2.UnitX);
        if (!right) Edge("right", new(.445f, 0), rightBottom | Inner(3, 1, -1), rightTop | Inner(2, 1, 1), Vector2.UnitY);
        if (!below) Edge("bottom", new(0, -.515f), leftBottom | Inner(4, -1, -1), rightBottom | Inner(5, 1, -1), Vector2.UnitX);
        if (!left) Edge("left", new(-.445f, 0), leftBottom | Inner(7, -1, -1), leftTop | Inner(6, -1, 1), Vector2.UnitY);
    }

    bool Inner(int number, int right, int up) => Corner($"inner-{number}", Has(right, up));

    bool Corner(string name, bool shown)
    {
        if (shown) AddRim(name);
        return shown;
    }

    /// <param name="from">The end on the left or below is covered; "to" is the other one.</param>
    void Edge(string name, Vector2 place, bool from, bool to, Vector2 along)
    {
        var edge = AddRim(name);
        edge.Position = place + along * ((from ? Move : 0) - (to ? Move : 0));
        edge.Scale += along * (from && to ? Overlap : Stretch - 1);
    }

    Sprite AddRim(string name)
    {
        var rim = new Sprite($"board/frame-{name}") { Depth = .5f };
        middle.Add(rim);
        return rim;
    }

    /// <summary>The links of a chain net to the nets beside and below it, and its rail on the top cell of a column.</summary>
    public void RefreshChainNetEdges()
    {
        if (mData.chainNet != 1)
        {
            foreach (var link in (ReadOnlySpan<Sprite?>)[mChainNet_Top, mChainNet_TopRight, mChainNet_Right, mChainNet_Bottom]) link?.Image = "";
            return;
        }
        var isTop = Board.IsColumnTop(mData.x, mData.y);
        var right = Neighbour(1, 0) is { chainNet: > 0 };
        Link(ref mChainNet_Top, "top", isTop);
        Link(ref mChainNet_TopRight, "top-right", isTop && right && Board.IsColumnTop(mData.x + 1, mData.y));
        Link(ref mChainNet_Right, "right", right);
        Link(ref mChainNet_Bottom, "bottom", Neighbour(0, -1) is { chainNet: > 0 });
    }

    void Link(ref Sprite? link, string name, bool shown) => Show(ref link, shown ? $"board/net-{name}" : "", middle, mChainNet!.Depth - .0002f);
}

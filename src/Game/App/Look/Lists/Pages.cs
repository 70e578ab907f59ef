namespace Cubegrove.Game.App.Look;

/// <summary>Pages of which one is visible at a time. Pages slide in and out sideways and are clipped to this node.</summary>
public sealed class Pages : Node
{
    const float Distance = 1200, Seconds = .5f;
    /// <summary>Units beyond the edges of this node in which shadows and badges of a page are still visible.</summary>
    const float Overhang = 14;

    Node? shown;

    public Pages(params ReadOnlySpan<Node> pages)
    {
        Wide = true;
        Add(pages);
    }

    /// <summary>Shows a page at once, without animation.</summary>
    public void Show(Node page)
    {
        KillTweens();
        foreach (var child in Children)
        {
            child.KillTweens();
            (child.Active, child.Position) = (child == page, default);
        }
        shown = page;
    }

    /// <summary>Moves the current page out to the right, and then the next page in from there.</summary>
    public void SlideTo(Node page)
    {
        var before = shown!;
        shown = page;
        new Sequence(this)
            .Append(before.MoveXTo(Distance, Seconds).Ease(Ease.InBack))
            .Call(() => (before.Active, page.Active, page.Position.X) = (false, true, Distance))
            .Append(page.MoveXTo(0, Seconds).Ease(Ease.OutBack));
    }

    protected override void DrawSelf(DrawList list) =>
        list.Clip(new(-Overhang, -Overhang, Box.Width + 2 * Overhang, Box.Height + 2 * Overhang));
}

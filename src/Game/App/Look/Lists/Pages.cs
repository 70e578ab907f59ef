using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Pages of which one is visible at a time. Pages slide in and out sideways and are clipped to this node.</summary>
public sealed class Pages : Node
{
    const float Distance = 1200, Seconds = .5f;
    /// <summary>Strength of the backswing at the start and the end of the slide. With a higher one, the edge would cut off texts.</summary>
    const float Swing = .6f;
    /// <summary>Units beyond the edges of this node in which shadows and badges of a page are still visible.</summary>
    const float Overhang = 14;

    Node? shown;
    float oldHeight;
    /// <summary>Progress of the change from the height of the last page to that of the current one, from 0 to 1.</summary>
    float heightPart = 1;

    public Pages(params ReadOnlySpan<Node> pages)
    {
        Wide = true;
        Add(pages);
    }

    /// <summary>Shows a page at once, without animation.</summary>
    public void Show(Node page)
    {
        KillTweens();
        heightPart = 1;
        foreach (var child in Children)
        {
            child.KillTweens();
            (child.Active, child.Position) = (child == page, default);
        }
        shown = page;
    }

    /// <summary>
    /// Moves the current page out to the right, and then the next page in from there. Meanwhile, the height changes gradually.
    /// </summary>
    public void SlideTo(Node page)
    {
        var before = shown!;
        Show(before);                                        // ends a slide that is still running
        shown = page;
        before.MoveXTo(Distance, Seconds).Ease(Ease.InBackBy(Swing)).Then(() =>
        {
            (before.Active, page.Active, page.Position.X) = (false, true, Distance);
            page.MoveXTo(0, Seconds).Ease(Ease.OutBackBy(Swing));
            (oldHeight, heightPart) = (Box.Height, 0);
            Tween.To(this, Seconds / 2, float.Lerp, () => heightPart, part => heightPart = part, 1);
        });
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var size = base.MeasureContent(room);
        return size with { Y = float.Lerp(oldHeight, size.Y, heightPart) };
    }

    protected override void DrawSelf(DrawList list) =>
        list.Clip(new(-Overhang, -Overhang, Box.Width + 2 * Overhang, Box.Height + 2 * Overhang));
}

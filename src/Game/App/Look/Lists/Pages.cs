namespace Cubegrove.Game.App.Look;

/// <summary>Several contents for one place, one at a time. They pass each other sideways, and are seen only inside.</summary>
public sealed class Pages : Node
{
    const float Way = 1200, Seconds = .5f;
    /// <summary>Shadows and badges may reach a little further.</summary>
    const float Overhang = 14;

    Node? shown;

    public Pages(params ReadOnlySpan<Node> pages)
    {
        Wide = true;
        Add(pages);
    }

    /// <summary>Without turning pages before the player's eyes.</summary>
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

    /// <summary>The one that is there leaves to the right, and the next one comes from there.</summary>
    public void SlideTo(Node page)
    {
        var before = shown!;
        shown = page;
        new Sequence(this)
            .Append(before.MoveXTo(Way, Seconds).Ease(Ease.InBack))
            .Call(() => (before.Active, page.Active, page.Position.X) = (false, true, Way))
            .Append(page.MoveXTo(0, Seconds).Ease(Ease.OutBack));
    }

    protected override void DrawSelf(DrawList list) => list.Clip(new(-Overhang, -Overhang, Box.Width + 2 * Overhang, Box.Height + 2 * Overhang));
}

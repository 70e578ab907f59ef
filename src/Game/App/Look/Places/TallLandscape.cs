namespace Cubegrove.Game.App.Look;

/// <summary>
/// Landscape that is several screens high, such as a tree to climb. Its backgrounds lie one above the other and follow the scrolling.
/// </summary>
public sealed class TallLandscape : Node
{
    /// <summary>Scrollable content in front of the background.</summary>
    public readonly Scroll Scroll = new() { Wide = true, Tall = true };
    /// <summary>Parts of the content that are only drawn while they are near the screen, such as the branches of the tree.</summary>
    public Node[] Steps = [];
    readonly Backdrop[] backgrounds;

    /// <param name="effect">Effect in front of the backgrounds, such as clouds or snow.</param>
    /// <param name="backgrounds">Names of the background pictures, the lowest first.</param>
    public TallLandscape(string effect, params ReadOnlySpan<string> backgrounds)
    {
        (Wide, Tall) = (true, true);
        Add(this.backgrounds = [.. backgrounds.ToArray().Select(static name => new Backdrop(name))]);
        Add(EffectLayer(effect), Scroll, new Picture("streak/shade") { Floats = true, Wide = true }.In(Top));
    }

    protected override void ArrangeContent(Rect room)
    {
        base.ArrangeContent(room);
        MoveBackgrounds();
        HideFarSteps();
    }

    /// <summary>Moves the backgrounds to match the scroll position.</summary>
    void MoveBackgrounds()
    {
        var height = 1 - Scroll.Offset / Math.Max(1, Scroll.MaxOffset);
        for (var i = 0; i < backgrounds.Length; i++)
            backgrounds[i].Position.Y = (i - height * (backgrounds.Length - 1)) * backgrounds[i].Box.Height;
    }

    void HideFarSteps()
    {
        foreach (var step in Steps)
        {
            var (place, margin) = (step.BoxIn(Scroll), 2 * step.Box.Height);       // what lies on a step can be higher than the step
            step.IsVisible = place.Bottom > -margin && place.Y < Scroll.Box.Height + margin;
        }
    }
}

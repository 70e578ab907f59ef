namespace Cubegrove.Game.App.Look;

/// <summary>
/// Landscape that is several screens high, such as a tree to climb. Its backgrounds lie one above the other and follow the scrolling.
/// </summary>
public sealed class TallLandscape : Node
{
    /// <summary>Scrollable content in front of the background.</summary>
    public readonly Scroll Scroll = new() { Wide = true, Tall = true };
    readonly Backdrop[] skies;

    /// <param name="air">Effect in front of the backgrounds, such as clouds or snow.</param>
    /// <param name="skies">Names of the background pictures, the lowest first.</param>
    public TallLandscape(string air, params ReadOnlySpan<string> skies)
    {
        (Wide, Tall) = (true, true);
        Add(this.skies = [.. skies.ToArray().Select(static name => new Backdrop(name))]);
        Add(Air(air), Scroll, new Picture("streak/shade") { Floats = true, Wide = true }.In(Top));
    }

    protected override void OnCreated() => Scroll.Moved += MoveBackgrounds;

    /// <summary>Moves the backgrounds to match the scroll position. Call this also when the content's length has changed.</summary>
    public void MoveBackgrounds()
    {
        var height = 1 - Scroll.Offset / Math.Max(1, Scroll.MaxOffset);
        for (var i = 0; i < skies.Length; i++)
            skies[i].Position.Y = (i - height * (skies.Length - 1)) * skies[i].Box.Height;
    }
}

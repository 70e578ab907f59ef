namespace Cubegrove.Game.App.Look;

/// <summary>A country far higher than the screen. Its skies stand above each other, and sink while one climbs.</summary>
public sealed class Heights : Node
{
    /// <summary>What stands in it can be pulled up and down.</summary>
    public readonly Scroll Way = new() { Wide = true, Tall = true };
    readonly Backdrop[] skies;

    /// <param name="skies">The lowest first.</param>
    public Heights(string air, params ReadOnlySpan<string> skies)
    {
        (Wide, Tall) = (true, true);
        Add(this.skies = [.. skies.ToArray().Select(static sky => new Backdrop(sky))]);
        Add(Air(air), Way, new Picture("streak/shade") { Floats = true, Wide = true }.In(Top));
    }

    protected override void OnCreated() => Way.Moved += Sink;

    /// <summary>Moves the skies behind the way as it is scrolled, also after its length has changed.</summary>
    public void Sink()
    {
        var height = 1 - Way.Offset / Math.Max(1, Way.Furthest);
        for (var i = 0; i < skies.Length; i++) skies[i].Position.Y = (i - height * (skies.Length - 1)) * skies[i].Box.Height;
    }
}

using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Background picture. It is scaled so that it covers all available space; what doesn't fit is cut off.</summary>
public class Backdrop : Picture
{
    /// <summary>Additional scale, so that the soft edges of the picture are not visible.</summary>
    internal const float Larger = 1.01f;

    /// <summary>All visible backdrops, from back to front. <see cref="Scenery"/> continues them beside the stage.</summary>
    sealed class Layers
    {
        public readonly List<Backdrop> All = [];
    }

    public Backdrop(string picture) : base(picture) => Floats = true;

    internal static IReadOnlyList<Backdrop> AllShown => RunningGame.Get<Layers>().All;

    protected override void OnShown() => RunningGame.Get<Layers>().All.Add(this);
    protected override void OnHidden() => RunningGame.Get<Layers>().All.Remove(this);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var drawn = base.MeasureContent(new(float.MaxValue));
        return drawn * MathF.Max(room.X / drawn.X, room.Y / drawn.Y) * Larger;
    }
}

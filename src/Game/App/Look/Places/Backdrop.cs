using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>A picture that covers all of the room behind the others, whatever shape that has.</summary>
public class Backdrop : Picture
{
    /// <summary>Its own soft edges stay outside.</summary>
    internal const float Larger = 1.01f;

    /// <summary>Those that are shown now, the lowest first: beside the stage the scenery goes on with them.</summary>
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

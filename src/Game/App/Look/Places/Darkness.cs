using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>
/// Darkens the game behind a window and blocks all taps on it. Several windows together don't darken it more than the darkest of them,
/// so that the brightness stays the same while one window follows another.
/// </summary>
public sealed class Darkness : Picture
{
    sealed class Layers
    {
        public readonly List<Darkness> All = [];
        public (float Alpha, long Step) Last;
    }

    public const uint Ink = 0x140a32;

    public Darkness() : base("ui/blank") =>
        (Floats, Wide, Tall, Tint, BlocksTaps, Scale) = (true, true, true, Ink, true, new(Backdrop.Larger));

    static List<Darkness> All => RunningGame.Get<Layers>().All;

    protected override void OnShown() => All.Add(this);
    protected override void OnHidden()
    {
        All.Remove(this);
        RunningGame.Get<Layers>().Last = (Alpha, Clock.StepNumber);
    }

    /// <summary>
    /// Opacity with which a new window starts: that of a window that was closed in the same step, so that the game does not flash up
    /// between them, or else 0.
    /// </summary>
    public static float Inherited => RunningGame.Get<Layers>().Last is var last && last.Step == Clock.StepNumber ? last.Alpha : 0;

    /// <summary>Darkness of the game behind all windows.</summary>
    internal static float Deepest => DeepestOver(int.MinValue);

    static float DeepestOver(int order)
    {
        var deepest = 0f;
        foreach (var layer in All)
            if (layer.WindowOrder > order) deepest = MathF.Max(deepest, layer.Alpha);
        return deepest;
    }

    /// <summary>Drawing order of the window to which this layer belongs.</summary>
    int WindowOrder => Nearest<WindowBase>()?.Order ?? 0;

    /// <summary>Darkness of a backdrop. Only windows in front of it and its own window darken it, not those behind it.</summary>
    internal static float DeepestOver(Backdrop backdrop) => DeepestOver(backdrop.Nearest<WindowBase>()?.Order - 1 ?? int.MinValue);

    /// <summary>Draws only the difference to the darkness of the layers above, which also darken everything below them.</summary>
    protected override void DrawSelf(DrawList list)
    {
        var above = DeepestOver(WindowOrder);
        if (Alpha <= above) return;
        var previous = list.Enter(Matrix3x2.Identity, (1 - (1 - Alpha) / (1 - above)) / Alpha);
        base.DrawSelf(list);
        list.Leave(previous);
    }
}

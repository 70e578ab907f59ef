using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>
/// Lies between a window and the game behind it, and stops all taps. With several windows the game is as dark as the darkest of them wants it,
/// no darker: so it stays as it is while one of them follows another.
/// </summary>
public sealed class Darkness : Picture
{
    sealed class Layers
    {
        public readonly List<Darkness> All = [];
        public (float Alpha, long Step) Last;
    }

    public const uint Ink = 0x140a32;

    public Darkness() : base("ui/blank") => (Floats, Wide, Tall, Tint, TakesTaps, Scale) = (true, true, true, Ink, true, new(Backdrop.Larger));

    static List<Darkness> All => RunningGame.Get<Layers>().All;

    protected override void OnShown() => All.Add(this);
    protected override void OnHidden()
    {
        All.Remove(this);
        RunningGame.Get<Layers>().Last = (Alpha, Clock.StepNumber);
    }

    /// <summary>What a window begins with that follows another one in the same step: the game behind them doesn't flash up.</summary>
    public static float Inherited => RunningGame.Get<Layers>().Last is var last && last.Step == Clock.StepNumber ? last.Alpha : 0;

    /// <summary>How dark the game is.</summary>
    internal static float Deepest => DeepestOver(int.MinValue);

    static float DeepestOver(int order)
    {
        var deepest = 0f;
        foreach (var layer in All)
            if (layer.Standing > order) deepest = MathF.Max(deepest, layer.Alpha);
        return deepest;
    }

    /// <summary>The order of the window that stands in the dark.</summary>
    int Standing => Nearest<WindowBase>()?.Order ?? 0;

    /// <summary>How dark a country is: its own window may darken it, one that lies lower does not.</summary>
    internal static float DeepestOver(Backdrop country) => DeepestOver(country.Nearest<WindowBase>()?.Order - 1 ?? int.MinValue);

    /// <summary>Those above it darken what is below them anyway: it adds what is missing.</summary>
    protected override void DrawSelf(DrawList list)
    {
        var above = DeepestOver(Standing);
        if (Alpha <= above) return;
        var outside = list.Enter(Matrix3x2.Identity, (1 - (1 - Alpha) / (1 - above)) / Alpha);
        base.DrawSelf(list);
        list.Leave(outside);
    }
}

using System.Numerics;
namespace Cubegrove.Game.App.Look;

/// <summary>Lies between a window and the game behind it, and stops all taps. The hills beside the stage grow as dark as the stage.</summary>
public sealed class Darkness : Picture
{
    sealed class Sum
    {
        public float Light = 1;
    }

    public const uint Ink = 0x140a32;

    public Darkness() : base("ui/blank") => (Floats, Wide, Tall, Tint, TakesTaps) = (true, true, true, Ink, true);

    protected override Vector2 MeasureContent(Vector2 room)
    {
        RunningGame.Get<Sum>().Light *= 1 - Alpha;
        return base.MeasureContent(room);
    }

    /// <summary>How dark it has grown since the last time somebody asked.</summary>
    internal static float TakeSum()
    {
        var sum = RunningGame.Get<Sum>();
        var dark = 1 - sum.Light;
        sum.Light = 1;
        return dark;
    }
}

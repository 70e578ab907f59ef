using System.Numerics;
namespace Cubegrove.Game.Rewards;

/// <summary>Dial with five numbers of coins, and a pointer that swings over them.</summary>
public sealed class Dial : Node
{
    /// <summary>Angles of the numbers, in degrees from the vertical.</summary>
    static readonly float[] Angles = [25.25f, 13.4f, 0, -13.4f, -25.25f];
    /// <summary>Distance of the numbers from the pivot, and of the pivot from the middle of the dial.</summary>
    const float ToNumbers = 386, PivotBelowMiddle = 220;

    public readonly Node Pointer = new Node { Floats = true, Position = new(0, -PivotBelowMiddle) }
        .With(new Picture("luck/needle") { Width = 580, Floats = true, Position = new(0, PivotBelowMiddle) });

    public Dial(params ReadOnlySpan<int> coins)
    {
        (Width, Height) = (580, 540);
        Add(new Picture("luck/dial") { Width = 580 }.At(Middle, over: 0));
        for (var i = 0; i < coins.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(Angles[i] * MathF.PI / 180);
            var position = new Vector2(-sin, cos) * ToNumbers - new Vector2(0, PivotBelowMiddle);
            Add(new Node { Floats = true, Turn = Angles[i], Position = position }.With(Label(Violet, size: Huge).Show(coins[i])));
        }
        Add(new Picture("luck/heap") { Width = 400 }.At(Bottom, over: 16), Pointer);
    }
}

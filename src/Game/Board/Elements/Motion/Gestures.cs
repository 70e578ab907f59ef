using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Short animations that pieces and the layers of cells share.</summary>
static class Gestures
{
    static readonly (float Turn, float Seconds)[] Wiggles = [(15, .033f), (-15, .08f), (0, .033f), (15, .033f), (-15, .08f), (0, .033f)];

    /// <summary>Turns the node quickly to both sides. Used for taps that are no move.</summary>
    public static Sequence Wiggle(this Node node)
    {
        var sequence = new Sequence(node);
        for (var i = 0; i < Wiggles.Length; i++)
        {
            var (turn, seconds) = Wiggles[i];
            sequence.Append(node.TurnTo(turn, seconds));
            if (i == 0) sequence.Join(node.ScaleTo(.92f, seconds));
            if (i == Wiggles.Length - 1) sequence.Join(node.ScaleTo(1, seconds));
        }
        return sequence;
    }

    /// <summary>Wiggles the node until the animation is stopped or the node is removed.</summary>
    public static Tween WiggleForEver(this Node node)
    {
        var sequence = new Sequence(node);
        foreach (var (turn, seconds) in Wiggles) sequence.Append(node.TurnTo(turn, seconds));
        return sequence.Loop();
    }

    /// <summary>Squeezes the node and lets it spring back.</summary>
    public static Sequence Pump(this Node node) => new Sequence(node)
        .Append(node.ScaleTo(new Vector2(1.14f, .84f), .06f)).Append(node.ScaleTo(new Vector2(.93f, 1.1f), .09f))
        .Append(node.ScaleTo(new Vector2(1.04f, .97f), .08f)).Append(node.ScaleTo(1, .07f));
}

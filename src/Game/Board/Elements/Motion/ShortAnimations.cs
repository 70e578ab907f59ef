using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Short animations for pieces and for the layers of cells.</summary>
static class ShortAnimations
{
    static readonly (float Turn, float Seconds)[] Wiggles = [(15, .033f), (-15, .08f), (0, .033f), (15, .033f), (-15, .08f), (0, .033f)];

    /// <summary>Turns the node quickly to both sides.</summary>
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
    public static Tween WiggleForever(this Node node)
    {
        var sequence = new Sequence(node);
        foreach (var (turn, seconds) in Wiggles) sequence.Append(node.TurnTo(turn, seconds));
        return sequence.Loop();
    }

    /// <summary>Flattens the node for a moment.</summary>
    public static Sequence SqueezeOnce(this Node node) => new Sequence(node)
        .Append(node.ScaleTo(new Vector2(1.14f, .84f), .06f)).Append(node.ScaleTo(new Vector2(.93f, 1.1f), .09f))
        .Append(node.ScaleTo(new Vector2(1.04f, .97f), .08f)).Append(node.ScaleTo(1, .07f));
}

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>Small movements that pieces and what lies on cells have in common.</summary>
static class Gestures
{
    static readonly (float Turn, float Seconds)[] Wiggles = [(15, .033f), (-15, .08f), (0, .033f), (15, .033f), (-15, .08f), (0, .033f)];

    /// <summary>"Not me."</summary>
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

    /// <summary>Trembles until it is stopped or gone.</summary>
    public static Tween WiggleForEver(this Node node)
    {
        var sequence = new Sequence(node);
        foreach (var (turn, seconds) in Wiggles) sequence.Append(node.TurnTo(turn, seconds));
        return sequence.Loop();
    }

    /// <summary>Pressed together, it springs back.</summary>
    public static Sequence Pump(this Node node) => new Sequence(node)
        .Append(node.ScaleTo(new Vector2(1.14f, .84f), .06f)).Append(node.ScaleTo(new Vector2(.93f, 1.1f), .09f))
        .Append(node.ScaleTo(new Vector2(1.04f, .97f), .08f)).Append(node.ScaleTo(1, .07f));
}

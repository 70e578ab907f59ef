using System.Numerics;
namespace Cubegrove.Game.Tutorials;

/// <summary>Shows where to tap: it comes from the side, taps, and comes again. The tip of its finger is its middle.</summary>
public sealed class GuideHand : Node
{
    static readonly Vector2 Start = new(46, -58);
    const float Pause = .2f, PerUnit = .5f / 76;
    /// <summary>From the tip of its finger to the edge of the ring, and to that of the hand when it sets out.</summary>
    const float Ring = 75, Far = 160;

    readonly Node hand;
    readonly Picture ring = new Picture("guide/ring") { Width = 2 * Ring }.At(Middle, over: 0);

    public GuideHand()
    {
        (Floats, Anchor) = (true, default);                  // its place is told on the stage
        hand = new Node { Floats = true }.With(new Picture("guide/hand") { Width = 132, Position = new(40, -49) });
        Add(ring, hand);
    }

    /// <summary>What it needs of the stage: the ring, and the hand at its furthest.</summary>
    public Rect Reach => new(OnStage - new Vector2(Scale.X > 0 ? Ring : Far, Ring), new(Ring + Far, Ring + 185));

    /// <summary>It comes from the right; where there is no room, from the left.</summary>
    public void PointAt(Vector2 onStage)
    {
        Position = PositionAt(onStage);
        Scale.X = onStage.X + Far > RunningGame.Current.Screen.Box.Width ? -1 : 1;
    }

    protected override void OnShown()
    {
        var seconds = Start.Length() * PerUnit;
        hand.Position = Start;
        new Sequence(hand).Pause(Pause).Append(hand.MoveTo(default, seconds).Ease(Ease.OutSine)).Loop();
        ring.Scale = new(.4f);
        ring.Alpha = 0;
        new Sequence(ring).Pause(Pause + seconds * .7f).Call(() => (ring.Scale, ring.Alpha) = (new(.4f), 1)).Append(ring.ScaleTo(1.1f, seconds * .3f)).Loop();
    }

    protected override void OnHidden()
    {
        hand.KillTweens();
        ring.KillTweens();
    }
}

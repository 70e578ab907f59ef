using System.Numerics;
namespace Cubegrove.Game.Tutorials;

/// <summary>Animated hand that shows where to tap. The position of the node is the tip of its finger.</summary>
public sealed class GuideHand : Node
{
    static readonly Vector2 Start = new(46, -58);
    const float Pause = .2f, SecondsPerUnit = .5f / 76;
    /// <summary>Distances from the tapped place to the edge of the ring, and to the far side of the hand when it starts to move.</summary>
    const float RingRadius = 75, HandReach = 160;

    readonly Node hand;
    readonly Picture ring = new Picture("guide/ring") { Width = 2 * RingRadius }.At(Middle, over: 0);

    public GuideHand()
    {
        (Floats, Anchor) = (true, default);                  // positioned in coordinates of the stage
        hand = new Node { Floats = true }.With(new Picture("guide/hand") { Width = 132, Position = new(40, -49) });
        Add(ring, hand);
    }

    /// <summary>Area of the stage that the ring and the moving hand cover.</summary>
    public Rect Reach
    {
        get
        {
            var toLeft = Scale.X > 0 ? RingRadius : HandReach;
            return new(OnStage - new Vector2(toLeft, RingRadius), new(RingRadius + HandReach, RingRadius + 185));
        }
    }

    /// <summary>Points at a position. The hand is to the right of it, or to the left if there is no room.</summary>
    public void PointAt(Vector2 onStage)
    {
        Position = PositionAt(onStage);
        Scale.X = onStage.X + HandReach > RunningGame.Current.Screen.Box.Width ? -1 : 1;
    }

    protected override void OnShown()
    {
        var seconds = Start.Length() * SecondsPerUnit;
        hand.Position = Start;
        new Sequence(hand).Pause(Pause).Append(hand.MoveTo(default, seconds).Ease(Ease.OutSine)).Loop();
        ring.Scale = new(.4f);
        ring.Alpha = 0;
        new Sequence(ring)
            .Pause(Pause + seconds * .7f)
            .Call(() => (ring.Scale, ring.Alpha) = (new(.4f), 1))
            .Append(ring.ScaleTo(1.1f, seconds * .3f))
            .Loop();
    }

    protected override void OnHidden()
    {
        hand.KillTweens();
        ring.KillTweens();
    }
}

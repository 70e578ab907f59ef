using System.Numerics;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>One of the rockets.</summary>
public sealed partial class SpaceMissionElement : FlyingElement
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mFlame.Attach(new Burning());
    }

    protected override void Dress(Ranked racer)
    {
        mBG.Image = racer.IsMe ? "space/lane-own" : "space/lane";
        mRocket.Show(racer.Player.PortraitId, racer.HasGoldFrame);
    }

    /// <summary>Full power upwards, and hardly any on the way back.</summary>
    protected override void OnFlight(float delay, float seconds, bool forward)
    {
        const float change = .1f;
        mTrail.KillTweens();
        new Sequence(mTrail).Pause(delay)
            .Append(mTrail.ScaleTo(new Vector2(1, forward ? 1.2f : .65f), change).Ease(Ease.OutSine)).Pause(seconds - change)
            .Append(mTrail.ScaleTo(1, change).Ease(Ease.OutSine));
    }

    /// <summary>A flame is never still.</summary>
    sealed class Burning : Behaviour
    {
        protected override void OnUpdate() => Node.Scale = new Vector2(1 + .06f * MathF.Sin((float)Clock.Time * 31), 1 + .14f * MathF.Sin((float)Clock.Time * 23));
    }
}

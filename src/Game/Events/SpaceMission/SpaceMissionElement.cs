using System.Numerics;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Lane of the space mission, in which a racer flies a rocket.</summary>
public sealed partial class SpaceMissionElement : FlyingElement
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mFlame.Attach(new Burning());
    }

    protected override void ShowPictures(Ranked racer)
    {
        mBG.Image = racer.IsMe ? "space/lane-own" : "space/lane";
        mRocket.Show(racer.Player.PortraitId, racer.HasGoldFrame);
    }

    /// <summary>Enlarges the flame during a flight upwards, and shrinks it on the way back.</summary>
    protected override void OnFlight(float delay, float seconds, bool forward)
    {
        const float change = .1f;
        mTrail.KillTweens();
        new Sequence(mTrail).Pause(delay)
            .Append(mTrail.ScaleTo(new Vector2(1, forward ? 1.2f : .65f), change).Ease(Ease.OutSine)).Pause(seconds - change)
            .Append(mTrail.ScaleTo(1, change).Ease(Ease.OutSine));
    }

    /// <summary>Lets the flame flicker.</summary>
    sealed class Burning : Behaviour
    {
        protected override void OnUpdate()
        {
            var time = Clock.IdleTime;
            Node.Scale = new Vector2(1 + .06f * MathF.Sin(time * 31), 1 + .14f * MathF.Sin(time * 23));
        }
    }
}

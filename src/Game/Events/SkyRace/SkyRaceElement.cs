using System.Numerics;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

/// <summary>Lane of the sky race, in which a racer flies a plane.</summary>
public sealed partial class SkyRaceElement : FlyingElement
{
    protected override void OnCreated()
    {
        base.OnCreated();
        mPropeller.Attach(new Turning());
    }

    protected override void ShowPictures(Ranked racer)
    {
        mBG.Image = racer.IsMe ? "sky-race/lane-own" : "sky-race/lane";
        mPlane.Show(racer.Player.PortraitId, racer.HasGoldFrame);
    }

    protected override void OnFlight(float delay, float seconds, bool forward)
    {
        mTrail.FadeTo(1, .3f).Delay(delay);
        mTrail.FadeTo(0, .5f).Delay(delay + seconds);
    }

    /// <summary>Rotates a propeller that is seen from the side.</summary>
    sealed class Turning : Behaviour
    {
        protected override void OnUpdate() => Node.Scale = new Vector2(1, .35f + .65f * MathF.Abs(MathF.Sin(Clock.IdleTime * 40)));
    }
}

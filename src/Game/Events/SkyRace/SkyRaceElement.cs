using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>One of the planes, as far on its way as its pilot has won levels.</summary>
public sealed partial class SkyRaceElement : Element
{
    protected override void OnCreated()
    {
        mPlaneGroup.Attach(new Floating(far: 5));
        mPropeller.Attach(new Turning());
        mButtonClaim.Attach(new FreeAnimation());
    }

    public void Show(Ranked racer, float delay)
    {
        mBG.Image = racer.IsMe ? "sky-race/lane-own" : "sky-race/lane";
        for (var i = 0; i < planes.Length; i++) planes[i].Active = i == racer.Member.Player.PortraitId % planes.Length;
        foreach (var plane in planes) plane.Show(racer.Player.PortraitId, racer.HasGoldFrame);
        mTextName.Show(racer.Player.Name);
        mTextRaceNum.Caption.Show(racer.Score);
        (mRanking.Active, mButtonBox.Active) = (racer.Place < 3, racer.Place < 3);
        (mRanking.Image, mButtonBox.Image) = racer.Place switch { 0 => ("ui/medal-1", "ui/chest-gold"), 1 => ("ui/medal-2", "ui/chest-silver"), _ => ("ui/medal-3", "ui/chest-bronze") };
        mTextRanking.Show(racer.Place + 1);
        mButtonClaim.Active = racer.IsMe && racer is { Score: SkyRaceWindow.Wins, Place: < 3 };
        FlyTo(racer.Score, delay);
    }

    void FlyTo(int wins, float delay) =>
        Tween.To(mPlaneGroup, 1.2f, float.Lerp, () => mPlaneGroup.Anchor.X, value => mPlaneGroup.Anchor.X = value, Math.Min(1f, wins / (float)SkyRaceWindow.Wins)).Ease(Ease.OutBackBy(.6f)).Delay(delay);

    /// <summary>A propeller, seen from the side.</summary>
    sealed class Turning : Behaviour
    {
        protected override void OnUpdate() => Node.Scale = new Vector2(1, .35f + .65f * MathF.Abs(MathF.Sin((float)Clock.Time * 40)));
    }
}

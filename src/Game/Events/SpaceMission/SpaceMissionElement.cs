using System.Numerics;
namespace Cubegrove.Game.Events;

/// <summary>One of the rockets, as high as its pilot has won levels in a row.</summary>
public sealed partial class SpaceMissionElement : Element
{
    protected override void OnCreated()
    {
        mPlaneGroup.Attach(new Floating(far: 5));
        mTrail.Attach(new Burning());
    }

    public void Show(Ranked racer, int column, int target)
    {
        mBG.Image = racer.IsMe ? "space/lane-own" : "space/lane";
        for (var i = 0; i < rockets.Length; i++) rockets[i].Active = i == column;
        rockets[column].Show(racer.Player.PortraitId, racer.HasGoldFrame);
        mTextName.Show(racer.Player.Name);
        mTextRaceNum.Caption.Show(racer.Score);
        mRanking.Image = racer.Place < 3 ? $"ui/medal-{racer.Place + 1}" : "ui/place";
        mTextRanking.Show(racer.Place + 1);
        mPlaneGroup.Anchor.Y = 1;
        Tween.To(mPlaneGroup, 1.4f, float.Lerp, () => mPlaneGroup.Anchor.Y, value => mPlaneGroup.Anchor.Y = value, 1 - racer.Score / (float)target).Ease(Ease.OutCubic).Delay(.15f * column);
    }

    /// <summary>A flame is never still.</summary>
    sealed class Burning : Behaviour
    {
        protected override void OnUpdate() => Node.Scale = new Vector2(1 + .06f * MathF.Sin((float)Clock.Time * 31), 1 + .14f * MathF.Sin((float)Clock.Time * 23));
    }
}

using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A rocket, a bomb or a colour ball. It glows while it touches another one: a tap would fire them together.</summary>
public sealed class SpecialElement : BoardElementBase
{
    readonly Sprite glow = new("fx/halo") { Tint = 0xffe27a, Glows = true, Scale = new(.5f), Active = false };
    Tween? pulse;

    public SpecialElement(string picture) => mSpriteGroup.Add(glow, new Sprite(picture));

    protected override void OnRefresh() => Glow(mData.groupSize > 1);

    void Glow(bool shines)
    {
        if (glow.Active == shines) return;
        glow.Active = shines;
        if (shines) pulse = glow.ScaleTo(.66f, .55f).Ease(Ease.InOutSine).Swing();
        else pulse?.Kill();
    }

    /// <summary>It flies to the others as it is.</summary>
    protected override void OnMerge() => Glow(false);

    public override void PlayMergeGlowAfter(float delay) => After(delay, () =>
    {
        var light = new Effect("made") { Position = new Vector2(0, -.1f), Layer = ParticleMgr.SortingLayer(0) };
        mSpriteGroup.Add(light);
        light.Destroy(after: 3);
    });
}

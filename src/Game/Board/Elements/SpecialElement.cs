using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A rocket, a bomb or a colour ball. It glows and pulses while it touches another one: a tap would fire them together.</summary>
public sealed class SpecialElement : BoardElementBase
{
    readonly string picture;
    readonly Sprite tNormal;
    Node? tGlow;

    public SpecialElement(string picture)
    {
        this.picture = picture;
        mSpriteGroup.Add(tNormal = new(picture));
    }

    protected override void OnRefresh() => Glow(mData.groupSize > 1);

    void Glow(bool shines)
    {
        if (shines && tGlow == null) mSpriteGroup.Add(tGlow = MakeGlow());
        tNormal.Active = !shines;
        tGlow?.Active = shines;
    }

    Node MakeGlow()
    {
        var glow = new Node();
        glow.Add(Light(1), new Sprite(picture), Light(.16f));
        glow.Attach(new ScaleLoop());
        return glow;

        static Sprite Light(float alpha) => new("fx/halo") { Tint = 0xffd24a, Glows = true, Scale = new(.75f), Alpha = alpha };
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

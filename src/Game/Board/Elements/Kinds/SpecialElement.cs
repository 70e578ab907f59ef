using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>
/// A rocket, a bomb or a colour ball. It glows and pulses if there is another special piece beside it that a tap would also fire.
/// </summary>
public sealed class SpecialElement : BoardElementBase
{
    readonly string picture;
    readonly Sprite tNormal;
    Node? tGlow;
    /// <summary>Name of the effect with which the piece appears.</summary>
    string appearEffect = "made";

    public SpecialElement(string picture)
    {
        this.picture = picture;
        mSpriteGroup.Add(tNormal = new(picture));
        tNormal.Add(new Gleam());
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

    /// <summary>Turns the glow off while the piece flies to the one that was tapped.</summary>
    protected override void OnMerge() => Glow(false);

    /// <summary>Lets a piece that was created from a group of cubes appear when the cubes have flown together.</summary>
    public void PlayMergeAppearance()
    {
        appearEffect = "merged";
        After(MergeSeconds, () =>
        {
            Board.ShockWaves.Add(Position + new Vector2(GamePlay.Scale_X / 2), .14f, 1.3f);
            new Sequence(tNormal)
                .Append(tNormal.ScaleTo(new Vector2(1.25f, 1.5f), .07f)).Append(tNormal.ScaleTo(new Vector2(1.2f, .82f), .09f))
                .Append(tNormal.ScaleTo(new Vector2(.94f, 1.1f), .1f)).Append(tNormal.ScaleTo(1, .12f));
        });
    }

    public override void PlayMergeGlowAfter(float delay) => After(delay, () =>
    {
        var light = new Effect(appearEffect) { Position = new Vector2(0, -.1f), Layer = ParticleMgr.SortingLayer(0) };
        mSpriteGroup.Add(light);
        light.Destroy(after: 3);
    });
}

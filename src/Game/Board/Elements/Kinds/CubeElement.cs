using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A cube. It tells which special piece its group would make, and carries the bell of an event.</summary>
public sealed class CubeElement : BoardElementBase
{
    /// <summary>By the special piece that its group would leave: <see cref="GamePlay.SpecialOf"/>.</summary>
    static readonly string[] Hints = ["", "-rocket", "-bomb", "-colourball"];
    static readonly string[][] Pictures = [.. Enum.GetValues<EColorType>().Select(static colour => Hints.Select(hint => colour.IsOfCubes ? $"board/cube-{colour}{hint}" : "").ToArray())];

    readonly CubeSprite picture = new();
    Sprite? mark;

    public CubeElement() => mSpriteGroup.Add(picture);

    protected override void OnRefresh()
    {
        var hint = (int)GamePlay.SpecialOf(mData.groupSize);
        (picture.Image, picture.Breathes) = (Pictures[(int)mData.color][hint], hint > 0);
        if (!mData.hasBell && mark == null) return;
        if (mark == null) mSpriteGroup.Add(mark = new());
        mark.Image = mData.hasBell ? ICollectsBells.CurrentMark : "";
    }

    /// <summary>A shine around it while it flies into the piece that it becomes; at last it is all light.</summary>
    protected override void OnMerge()
    {
        var glow = new Sprite("board/cube-glow") { Tint = 0xfff6c0 };
        var colour = ParticleMgr.LightOf(mData.color);
        var light = new Sprite("fx/block") { Tint = colour, Glows = true, Alpha = 0 };
        mSpriteGroup.Add(glow, light, new Effect("merge-trail") { Tint = colour });
        glow.ToBack();
        light.FadeTo(1, MergeSeconds / 2).Ease(Ease.InQuad).Delay(MergeSeconds / 2);
    }
}

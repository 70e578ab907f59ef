using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A cube. It tells which special piece its group would make, and carries the bell of an event.</summary>
public sealed class CubeElement : BoardElementBase
{
    static readonly string[] Hints = ["", "-rocket", "-bomb", "-colourball"];
    static readonly string[][] Pictures = [.. Enum.GetValues<EColorType>().Select(static colour => Hints.Select(hint => IsCubeColour(colour) ? $"board/cube-{colour}{hint}" : "").ToArray())];

    readonly CubeSprite picture = new();
    Sprite? mark;

    public CubeElement() => mSpriteGroup.Add(picture);

    static bool IsCubeColour(EColorType colour) => colour is > EColorType.none and < EColorType.autoMax;

    protected override void OnRefresh()
    {
        var hint = HintOf(mData.groupSize);
        (picture.Image, picture.Breathes) = (Pictures[(int)mData.color][hint], hint > 0);
        if (!mData.hasBell && mark == null) return;
        if (mark == null) mSpriteGroup.Add(mark = new());
        mark.Image = mData.hasBell ? ICollectsBells.CurrentMark : "";
    }

    static int HintOf(int groupSize) => groupSize switch { < 5 => 0, < 7 => 1, < 9 => 2, _ => 3 };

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

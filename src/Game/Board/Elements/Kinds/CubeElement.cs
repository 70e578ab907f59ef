using Cubegrove.Engine.Effects;
namespace Cubegrove.Game.Board;

/// <summary>A cube. It shows which special piece a tap on its group would create, and the bell that it may carry for an event.</summary>
public sealed class CubeElement : BoardElementBase
{
    /// <summary>
    /// Ends of the names of the pictures, in the order of <see cref="EItemType"/>: without a special piece, and with each of them.
    /// </summary>
    static readonly string[] Hints = ["", "-rocket", "-bomb", "-colourball"];
    /// <summary>Names of the pictures by colour and hint.</summary>
    static readonly string[][] Pictures = [.. Enum.GetValues<EColorType>().Select(PicturesOf)];

    readonly CubeSprite picture = new();
    Sprite? mark;

    public CubeElement() => mSpriteGroup.Add(picture);

    static string[] PicturesOf(EColorType colour) =>
        [.. Hints.Select(hint => colour.IsCubeColour ? $"board/cube-{colour}{hint}" : "")];

    protected override void OnRefresh()
    {
        var hint = (int)GamePlay.SpecialOf(mData.groupSize);
        (picture.Image, picture.Pulses) = (Pictures[(int)mData.color][hint], hint > 0);
        if (!mData.hasBell && mark == null) return;
        if (mark == null) mSpriteGroup.Add(mark = new());
        mark.Image = mData.hasBell ? IBellCollector.CurrentMark : "";
    }

    /// <summary>
    /// Adds a glow and a trail for the flight into the new special piece. In the second half of the flight, the cube turns into light.
    /// </summary>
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

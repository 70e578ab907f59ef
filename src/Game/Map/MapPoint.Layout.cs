using Cubegrove.Engine.Lettering;
namespace Cubegrove.Game.Map;

partial class MapPoint
{
    static readonly TextStyle Number = new(25, 0xffffff) { OutlineColour = Violet.Ink, Outline = .13f, Drop = .05f };

    readonly Picture mGlow = new("map/point-glow") { Floats = true };
    readonly Button mBG = new("map/point-locked"), mTreasureBox = new("map/point-chest");
    readonly Text mTextName = new(Number);
    readonly Picture mStars = new("map/stars-0") { Floats = true };

    protected MapPoint() => Add(mGlow, mBG, mTreasureBox, mTextName, mStars);
}

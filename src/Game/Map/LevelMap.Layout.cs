using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Map;

partial class LevelMap
{
    readonly Scroll mScrollRect = new() { Wide = true, Tall = true };
    /// <summary>Gives the scroll its length; the land lies over it.</summary>
    readonly Node length = new();
    readonly World mContent = new(1 / 1.5f) { TakesTaps = true };
    readonly MapBlock[] mEntity_List;
    readonly MapAvatar mAinIcon = new() { Order = MapBlock.Above };
    readonly Sprite mSnowman = new("map/snowman") { Order = MapBlock.Above, Active = false };
    readonly ThiefWidget mThiefObject = new() { Order = MapBlock.Above, Active = false };
    readonly Sheet mCommingSoon = new() { Order = MapBlock.Above };
    readonly Text mTextComing = Label(Gold, "ComingSoon", Large);
    readonly MapSky mSky = new();
    readonly MapWeather mWeather = new();
    /// <summary>Turned things stick out at the sides. In a window wider than the stage that would be seen.</summary>
    readonly Mask mEdges = new() { Floats = true };
    /// <summary>Behind what stands over the map: nothing there seems to be cut off, and all can be read.</summary>
    readonly Picture mHaze = Haze();
    readonly Node mTop = new() { Floats = true, Wide = true, Tall = true }, mBottom = new() { Floats = true, Wide = true, Tall = true };
    readonly Button mButtonHomingUp = new("map/homing-up") { Active = false }, mButtonHomingDown = new("map/homing-down") { Active = false };

    public LevelMap()
    {
        (Floats, Wide, Tall) = (true, true, true);
        mTextComing.Position.Y = 28;                         // on the board, not on its posts
        var scatter = new Scatter();
        mEntity_List = [.. MapShape.All.Select(shape => new MapBlock(shape, scatter))];
        mContent.Add(mEntity_List);
        mContent.Add(mAinIcon, mSnowman, mThiefObject, mSky, mCommingSoon.With(new Picture("map/sign").With(mTextComing)));
        mContent.Attach(new MapDrag(mScrollRect));
        Add(mScrollRect.With(length, mContent), mWeather, mEdges, new Node { Floats = true, Wide = true, Tall = true }.With(Shade().In(Top), mHaze.In(Bottom)), mTop.With(mButtonHomingUp.In(TopRight)), mBottom.With(mButtonHomingDown.In(BottomRight)));
    }

    static Picture Shade() => new("map/shade") { Wide = true, Height = 150, Scale = new(Backdrop.Larger, 1) };
    static Picture Haze() => new("map/haze") { Wide = true, Height = 300, Scale = new(Backdrop.Larger, 1) };
}

using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Map;

partial class LevelMap
{
    readonly MapAvatar mAinIcon = new() { Order = MapBlock.Above };
    readonly Sprite mSnowman = new("map/snowman") { Order = MapBlock.Above, Active = false };
    readonly ThiefWidget mThiefObject = new() { Order = MapBlock.Above, Active = false };
    readonly Sheet mCommingSoon = new() { Order = MapBlock.Above };
    readonly Text mTextComing = Label(Gold, "ComingSoon", Large);
    readonly Node mBottom = new() { Floats = true, Wide = true, Tall = true };
    /// <summary>Buttons that scroll back to the player's level. At most one of them is visible, beside the play button.</summary>
    readonly Button
        mButtonHomingUp = new("map/homing-up") { Active = false },
        mButtonHomingDown = new("map/homing-down") { Active = false };

    public LevelMap() : this(MapElement.CreateBlocks(ProgressManager.Instance.levels.Count + ID_Offset)) { }

    LevelMap(List<MapElement> blocks)
        : base(MapWay.Main, blocks, Lowest, PlaceOf(blocks, LastLevel + ID_Offset).Y + AboveLastLevel, static () => new LevelPoint())
    {
        mTextComing.Position.Y = 28;                         // centred on the board of the sign, above its posts
        mContent.Add(mAinIcon, mSnowman, mThiefObject, mCommingSoon.With(new Picture("map/sign").With(mTextComing)));
        mContent.BlocksTaps = true;
        mContent.Attach(new MapDrag(mScrollRect));
        Add(mBottom.With(mButtonHomingUp.In(BottomRight), mButtonHomingDown.In(BottomRight)));
    }
}

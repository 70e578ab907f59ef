using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A piece that holds several items. Each hit removes one of them, starting with the last.</summary>
public sealed class SlotsElement : BoardElementBase
{
    readonly Sprite holder = new();
    readonly string openPicture, closedPicture, item;
    readonly FadingSprite[] slots;

    /// <param name="picture">Picture of the holder.</param>
    /// <param name="item">Picture of an item. If the piece has a colour, its name is added, as in "board/bauble-red".</param>
    /// <param name="places">Positions of the items in pixels of the drawing.</param>
    /// <param name="closed">Picture of the closed holder. It opens when the number of hits left is that of the slots.</param>
    SlotsElement(string picture, string item, (float X, float Y)[] places, float size = 1, string? closed = null)
    {
        (openPicture, closedPicture, this.item) = (picture, closed ?? picture, item);
        slots = [.. places.Select(place => new FadingSprite { Position = new Vector2(place.X, place.Y) * Unit, Scale = new(size) })];
        mSpriteGroup.Add(holder).Add(slots);
    }

    public static SlotsElement GoldBox() => new("board/gold-box", "board/gold-bar",
        [(-70, 13), (0, 13), (70, 13), (-36, 49), (36, 49), (0, 84)], size: .66f, closed: "board/gold-box-shut");

    public static SlotsElement CanGroup() => new("board/can-shelf", "board/can",
        [(-62, -72), (0, -72), (62, -72), (-62, 2), (0, 2), (62, 2), (-62, 76), (0, 76), (62, 76)], size: .93f);

    /// <summary>Ten pins in four rows, listed from the back to the front.</summary>
    public static SlotsElement Bowling() => new("", "board/pin",
        [(-84, 40), (-28, 40), (28, 40), (84, 40), (-56, 8), (0, 8), (56, 8), (-28, -24), (28, -24), (0, -56)]);

    /// <summary>A tree with eight baubles that change their colour after each move.</summary>
    public static SlotsElement ColorChange_3_3() => new("board/tree", "board/bauble",
        [(46, -114), (-44, -112), (78, -54), (0, -46), (-76, -52), (40, 18), (-38, 22), (0, 82)]);

    protected override void OnRefresh()
    {
        var isClosed = mData.layers > slots.Length && closedPicture != openPicture;
        holder.Image = isClosed ? closedPicture : openPicture;
        var picture = mData.color.IsCubeColour ? $"{item}-{mData.color}" : item;
        foreach (var (place, slot) in slots.Index())
        {
            slot.Active = place < mData.layers && !isClosed;
            slot.Show(picture);
        }
    }

    public override Vector2 GetSlotWorldPosition(int slot) =>
        mData.GetLocalPosition() + (slot < slots.Length ? slots[slot].Position : default);

    public override void PlayTap() => PlaySqueeze();

    /// <summary>Shakes the items one after the other.</summary>
    protected override void AnimateIdle(float time)
    {
        for (var place = 0; place < slots.Length; place++) slots[place].Turn = IdleAnimations.Stir(time, place);
    }
}

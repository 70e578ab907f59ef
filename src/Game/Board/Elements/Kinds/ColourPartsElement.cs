using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// A piece with four parts in different colours. <see cref="BoardPieceInfo.ColoursLeft"/> contains those that must still be hit.
/// </summary>
public sealed class ColourPartsElement : BoardElementBase
{
    readonly (EColorType Colour, Sprite Picture)[] parts;
    /// <summary>True if a part appears when its colour is hit; false if it disappears.</summary>
    readonly bool partsAppear;

    ColourPartsElement(string picture, bool partsAppear, params (EColorType Colour, Sprite Picture)[] parts)
    {
        (this.parts, this.partsAppear) = (parts, partsAppear);
        mSpriteGroup.Add(new Sprite(picture));
        foreach (var part in parts) mSpriteGroup.Add(part.Picture);
    }

    /// <summary>A rack with four firework rockets.</summary>
    public static ColourPartsElement HuoJian() => new("board/rocket-rack", false,
        Part(EColorType.green, "rack-rocket", -84, 22),
        Part(EColorType.blue, "rack-rocket", -28, 22),
        Part(EColorType.red, "rack-rocket", 28, 22),
        Part(EColorType.yellow, "rack-rocket", 84, 22));

    /// <summary>A pile of four plates, of which only the top one can be removed.</summary>
    public static ColourPartsElement DieHanTa() => new("board/piles", false,
        Part(EColorType.blue, "pile", 0, -64),
        Part(EColorType.green, "pile", 0, -15),
        Part(EColorType.yellow, "pile", 0, 34),
        Part(EColorType.red, "pile", 0, 83));

    /// <summary>A box with four pots of paint.</summary>
    public static ColourPartsElement PaintBox() => new("board/paint-box", false,
        Part(EColorType.blue, "paint", -58, 50),
        Part(EColorType.red, "paint", 58, 50),
        Part(EColorType.green, "paint", -58, -54),
        Part(EColorType.yellow, "paint", 58, -54));

    /// <summary>A pinwheel with four vanes, which appear when their colours are hit.</summary>
    public static ColourPartsElement Windmill() => new("board/pinwheel", true,
        Part(EColorType.green, "pinwheel", 0, 0),
        Part(EColorType.yellow, "pinwheel", 0, 0),
        Part(EColorType.blue, "pinwheel", 0, 0),
        Part(EColorType.red, "pinwheel", 0, 0));

    static (EColorType, Sprite) Part(EColorType colour, string picture, float x, float y) =>
        (colour, new Sprite($"board/{picture}-{colour}") { Position = new Vector2(x, y) * Unit });

    protected override void OnRefresh()
    {
        foreach (var (colour, picture) in parts) picture.Active = mData.ColoursLeft!.Contains(colour) != partsAppear;
    }

    /// <summary>Shakes the parts one after the other, or swings the vanes of a pinwheel.</summary>
    protected override void AnimateIdle(float time)
    {
        for (var place = 0; place < parts.Length; place++)
            parts[place].Picture.Turn = partsAppear ? 8 * MathF.Sin(time * .9f) : IdleAnimations.Stir(time, place);
    }

    public override Vector2 GetSlotWorldPosition(EColorType colour) =>
        mData.GetLocalPosition() + (Array.Find(parts, part => part.Colour == colour).Picture?.Position ?? default);

    /// <summary>Lets the pinwheel turn once. Only called for this kind.</summary>
    public override void PlayHit()
    {
        foreach (var (_, picture) in parts) picture.TurnBy(-360, .6f).Ease(Ease.OutCubic);
    }
}

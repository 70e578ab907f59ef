namespace Cubegrove.Game.Board;

/// <summary>
/// A part of a cement wall or of a row of lamps, which the code calls a shelf. It is drawn with joints to its neighbours, which stay when a
/// neighbour is removed.
/// </summary>
public sealed class WallElement : BoardElementBase
{
    static readonly string[] Textures = ["", "board/wall-moss", "board/wall-ivy"];

    readonly string[] pictures;
    readonly string joint;
    readonly Sprite picture = new();

    WallElement(string look, int maxHits, string joint)
    {
        pictures = [.. Enumerable.Range(0, maxHits + 1).Select(hits => hits == 0 ? "" : $"board/{look}-{hits}")];
        this.joint = joint;
        mSpriteGroup.Add(picture);
    }

    public static WallElement Cement() => new("wall", 5, "wall");
    public static WallElement Shelf() => new("lamp", 2, "lamp");

    protected override void OnStarted()
    {
        var isCement = mData.type == EItemType.cementWall;
        var built = isCement ? Board.cementWallCellMap : Board.shelfCellMap;
        if (built[mData.x - 1, mData.y]) mSpriteGroup.Add(new Sprite($"board/{joint}-left"));
        if (built[mData.x, mData.y - 1]) mSpriteGroup.Add(new Sprite($"board/{joint}-down"));
        if (isCement) mSpriteGroup.Add(new Sprite(Textures[Dice.Looks.Below(Textures.Length)]));
    }

    /// <summary>Does nothing: walls don't react to taps.</summary>
    public override void PlayTap() { }

    protected override void OnRefresh() => picture.Image = mData.layers < pictures.Length ? pictures[mData.layers] : pictures[^1];
}

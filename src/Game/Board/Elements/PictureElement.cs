namespace Cubegrove.Game.Board;

/// <summary>A piece that is one picture.</summary>
public sealed class PictureElement : BoardElementBase
{
    readonly Sprite picture = new();

    public PictureElement() => mSpriteGroup.Add(picture);

    protected override void OnRefresh()
    {
        if (mData is { layers: < 1, destroyObjectOnRemove: false }) Destroy();
        else if (picture.Image == "") picture.Image = PictureOf(mData);
    }

    static string PictureOf(BoardPieceInfo piece) => piece.type switch
    {
        EItemType.cube => $"board/cube-{piece.color}",
        EItemType.rocket => piece.rocketType == ERocketType.horizontal ? "board/rocket-h" : "board/rocket-v",
        EItemType.bomb => "board/bomb",
        EItemType.colorBall => "board/colourball",
        _ => "board/box",
    };
}

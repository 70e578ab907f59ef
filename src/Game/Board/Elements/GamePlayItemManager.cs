namespace Cubegrove.Game.Board;

/// <summary>Makes the element of a piece: the one place that knows which class shows which kind.</summary>
public static class GamePlayItemManager
{
    /// <summary>None for what never stands on a board: layers, goals, combinations, and a piece that does not know yet what it is.</summary>
    public static BoardElementBase? Make(BoardPieceInfo piece) => piece switch
    {
        { type: EItemType.cube } => new CubeElement(),
        { type: EItemType.rocket, rocketType: ERocketType.horizontal } => new SpecialElement("board/rocket-h"),
        { type: EItemType.rocket, rocketType: ERocketType.vertical } => new SpecialElement("board/rocket-v"),
        { type: EItemType.bomb } => new SpecialElement("board/bomb"),
        { type: EItemType.colorBall, color: > EColorType.none and < EColorType.autoMax } => new SpecialElement($"board/colourball-{piece.color}"),

        { type: EItemType.compass } => new CompassElement(),
        { type: EItemType.magicPotion } => new MagicPotionElement(),
        { type: EItemType.timeBomb } => new TimeBombElement(),
        { type: EItemType.pencil_box } => new WorkingElement("board/nest", sound: "sound_pop_corn"),
        { type: EItemType.birdHouse } => new WorkingElement("board/bird-house"),
        { type: EItemType.oven } => new WorkingElement("board/oven", full: "board/oven-cake"),
        { type: EItemType.huoJian } => ColourPartsElement.HuoJian(),
        { type: EItemType.dieHanTa } => ColourPartsElement.DieHanTa(),
        { type: EItemType.windmill } => ColourPartsElement.Windmill(),
        { type: EItemType.cementWall } => WallElement.Cement(),
        { type: EItemType.shelf } => WallElement.Shelf(),
        { type: EItemType.bear, size: not (1 or 2) } => null,
        _ => PieceLooks.Of(piece.type) is { } looks ? new PictureElement(looks) : null,
    };
}

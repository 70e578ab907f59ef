namespace Cubegrove.Game.Board;

/// <summary>Creates the element for a piece. The class of the element depends on the kind of piece.</summary>
public static class GamePlayItemManager
{
    /// <summary>
    /// Returns a new element. Returns null for kinds that are never shown as a piece, and for pieces without a necessary colour or
    /// direction.
    /// </summary>
    public static BoardElementBase? Make(BoardPieceInfo piece) => piece switch
    {
        { type: EItemType.cube } => new CubeElement(),
        { type: EItemType.rocket, rocketType: ERocketType.horizontal } => new SpecialElement("board/rocket-h"),
        { type: EItemType.rocket, rocketType: ERocketType.vertical } => new SpecialElement("board/rocket-v"),
        { type: EItemType.bomb } => new SpecialElement("board/bomb"),
        { type: EItemType.colorBall, color.IsCubeColour: true } => new SpecialElement($"board/colourball-{piece.color}"),

        { type: EItemType.compass } => new CompassElement(),
        { type: EItemType.magicPotion } => new MagicPotionElement(),
        { type: EItemType.timeBomb } => new TimeBombElement(),
        { type: EItemType.huoJian } => ColourPartsElement.HuoJian(),
        { type: EItemType.dieHanTa } => ColourPartsElement.DieHanTa(),
        { type: EItemType.windmill } => ColourPartsElement.Windmill(),
        { type: EItemType.paint_box } => ColourPartsElement.PaintBox(),
        { type: EItemType.gold_box } => SlotsElement.GoldBox(),
        { type: EItemType.can_group } => SlotsElement.CanGroup(),
        { type: EItemType.bowling } => SlotsElement.Bowling(),
        { type: EItemType.colorChange_3_3 } => SlotsElement.ColorChange_3_3(),
        { type: EItemType.bubbleBox_2_2 } => new BubbleBox_2_2_Element(),
        { type: EItemType.nuclear_device } => new NuclearDeviceElement(),
        { type: >= EItemType.ice_breaker_up and <= EItemType.ice_breaker_right } => new IceBreakerElement(),
        { type: EItemType.cementWall } => WallElement.Cement(),
        { type: EItemType.shelf } => WallElement.Shelf(),

        { type: EItemType.bubbleCannon_left } => new LauncherElement("board/bubble-cannon-left", EDir.left),
        { type: EItemType.bubbleCannon_right } => new LauncherElement("board/bubble-cannon-right", EDir.right),
        { type: EItemType.balloonLauncher_left } => new LauncherElement("board/balloon-launcher-left", EDir.left),
        { type: EItemType.balloonLauncher_right } => new LauncherElement("board/balloon-launcher-right", EDir.right),
        { type: EItemType.ball_basket } => new BallBasketElement(),
        { type: EItemType.big_rocket, direction: not EDir.none } => new BigRocketElement(),

        { type: EItemType.tortoise } => AnimalElement.Tortoise(),
        { type: EItemType.snail } => AnimalElement.Snail(),
        { type: EItemType.small_bear_2022 or EItemType.big_bear_2022 } => AnimalElement.Bear_20220311(),
        { type: EItemType.small_panda or EItemType.big_panda } => AnimalElement.Panda(),
        { type: EItemType.helicopter } => new HelicopterElement(),
        { type: EItemType.bear, size: 1 or 2 } => new BearElement(),
        _ => PieceLooks.Of(piece.type) is { } looks ? new PictureElement(looks) : null,
    };
}

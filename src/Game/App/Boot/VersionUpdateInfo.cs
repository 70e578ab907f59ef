using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>What a new version gives to those who update, as it comes from outside.</summary>
public sealed class VersionUpdateInfo
{
    public int version_code, status;
    public int goldNum, rocketNum, bombNum, colorBallNum, hammerNum, crossRocketNum, ferrisWheelNum;
    /// <summary>Minutes of unlimited lives.</summary>
    public int live_Infinite_Time;

    public void ClearPrize() => goldNum = rocketNum = bombNum = colorBallNum = hammerNum = crossRocketNum = ferrisWheelNum = live_Infinite_Time = 0;

    public bool HasPrize() => GetPrizeInfo().Picture != "";

    /// <summary>The first prize that there is.</summary>
    public Prize GetPrizeInfo() => this switch
    {
        { goldNum: > 0 } => new(Goods.PictureOf(PrizeKind.gold), $"{goldNum}"),
        { rocketNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_RandomPosRocket), $"×{rocketNum}"),
        { bombNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_RandomPosBomb), $"×{bombNum}"),
        { colorBallNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_RandomPosBall), $"×{colorBallNum}"),
        { hammerNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_hammer), $"×{hammerNum}"),
        { crossRocketNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_rocket_cross), $"×{crossRocketNum}"),
        { ferrisWheelNum: > 0 } => new(Goods.PictureOf(PrizeKind.prop_ferrisWheel), $"×{ferrisWheelNum}"),
        { live_Infinite_Time: > 0 } => new(Goods.PictureOf(PrizeKind.live_Infinite), GameUtils.FormatLargestUnits(live_Infinite_Time)),
        _ => new("", ""),
    };
}

/// <summary>Some lines about a version, until they are closed.</summary>
public sealed class VersionUpdateInfoWidget : Element
{
    public readonly Text mText = Paragraph().Wide();
    readonly Button mButtonClose = new("ui/close");

    public VersionUpdateInfoWidget() => Fill(Plate(Cream, mText, mButtonClose));

    protected override void OnCreated() => mButtonClose.OnTap(() => Active = false);
}

using Cubegrove.Game.Player;
namespace Cubegrove.Game.App;

/// <summary>Rewards for players who update to a new version. The data comes from the server.</summary>
public sealed class VersionUpdateInfo
{
    public int version_code, status;
    public int goldNum, rocketNum, bombNum, colorBallNum, hammerNum, crossRocketNum, ferrisWheelNum;
    /// <summary>Duration of unlimited lives, in minutes.</summary>
    public int live_Infinite_Time;

    public void ClearPrize()
    {
        goldNum = rocketNum = bombNum = colorBallNum = hammerNum = crossRocketNum = ferrisWheelNum = 0;
        live_Infinite_Time = 0;
    }

    public bool HasPrize() => GetPrizeInfo().Picture != "";

    /// <summary>Returns the first of the prizes, or an empty one if there is none.</summary>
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

/// <summary>Text about a version, shown until the player closes it.</summary>
public sealed class VersionUpdateInfoWidget : Element
{
    public readonly Text mText = Paragraph().Wide();
    readonly Button mButtonClose = new("ui/close");

    public VersionUpdateInfoWidget() => Fill(Plate(Cream, mText, mButtonClose));

    protected override void OnCreated() => mButtonClose.OnTap(() => Active = false);
}

namespace Cubegrove.Game.App.Boot;

/// <summary>What a new version gives to those who update, as it comes from outside.</summary>
public sealed class VersionUpdateInfo
{
    public int version_code, status;
    public int goldNum, rocketNum, bombNum, colorBallNum, hammerNum, crossRocketNum, ferrisWheelNum;
    /// <summary>Minutes of unlimited lives.</summary>
    public int live_Infinite_Time;

    public void ClearPrize() => goldNum = rocketNum = bombNum = colorBallNum = hammerNum = crossRocketNum = ferrisWheelNum = live_Infinite_Time = 0;

    public bool HasPrize() => GetPrizeInfo().iconKey != "";

    /// <summary>The first prize that there is.</summary>
    public VersionUpdatePrizeLine GetPrizeInfo() => this switch
    {
        { goldNum: > 0 } => new("zvq_shopItem_Coin", $"{goldNum}"),
        { rocketNum: > 0 } => new("zvq_shopItem_Rocket", $"×{rocketNum}"),
        { bombNum: > 0 } => new("zvq_shopItem_Bomb", $"×{bombNum}"),
        { colorBallNum: > 0 } => new("zvq_shopItem_ColorBall", $"×{colorBallNum}"),
        { hammerNum: > 0 } => new("zvq_shopItem_Hammer", $"×{hammerNum}"),
        { crossRocketNum: > 0 } => new("zvq_shopItem_CrossRocket", $"×{crossRocketNum}"),
        { ferrisWheelNum: > 0 } => new("zvq_shopItem_FerrisWheel", $"×{ferrisWheelNum}"),
        { live_Infinite_Time: > 0 } => new("zvq_heart_Infinite", GameUtils.FormatLargestUnits(live_Infinite_Time)),
        _ => new("", ""),
    };
}

/// <summary>A picture, and how much of it.</summary>
public readonly record struct VersionUpdatePrizeLine(string iconKey, string amountText);

/// <summary>Some lines about a version, until they are closed.</summary>
public sealed class VersionUpdateInfoWidget : Element
{
    public readonly Text mText = Paragraph().Wide();
    readonly Button mButtonClose = new("ui/close");

    public VersionUpdateInfoWidget() => Fill(Plate(Cream, mText, mButtonClose));

    protected override void OnCreated() => mButtonClose.Clicked += () =>
    {
        PlayClick();
        Active = false;
    };
}

namespace Cubegrove.Game.Services;

/// <summary>Black background of the banner at the bottom of the stage, because adverts do not fill the whole area.</summary>
sealed class BannerBlackWindow : Node
{
    readonly Picture mBannerBlack = new("ui/blank") { Wide = true, Tall = true, Tint = 0 };

    public BannerBlackWindow()
    {
        (Wide, Floats) = (true, true);
        Add(mBannerBlack);
        this.In(Bottom);
    }

    /// <summary>Follows the banner, which is shown and hidden at any time and whose height changes with the window.</summary>
    protected override void OnUpdate() => (mBannerBlack.Active, Height) = (NativeSdkBridge.IsBannerShown, NativeSdkBridge.BannerHeight);
}

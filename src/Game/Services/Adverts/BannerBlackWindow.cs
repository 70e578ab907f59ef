namespace Cubegrove.Game.Services;

/// <summary>Black background of the banner at the bottom of the screen, because adverts don't fill the whole area.</summary>
sealed class BannerBlackWindow : Node
{
    readonly Picture mBannerBlack = new("ui/blank") { Wide = true, Tall = true, Tint = 0, Active = false };

    public BannerBlackWindow()
    {
        (Wide, Floats) = (true, true);
        Add(mBannerBlack);
        this.In(Bottom);
    }

    /// <summary>The banner can be shown and hidden at any time, and its height depends on the window.</summary>
    protected override void OnUpdate() => (mBannerBlack.Active, Height) = (NativeSdkBridge.IsBannerShown, NativeSdkBridge.BannerHeight);
}

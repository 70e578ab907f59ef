namespace Cubegrove.Game.Services;

/// <summary>Black ground for the banner, at the bottom of the stage: no advert fills all of its place. What stands there keeps clear of it.</summary>
sealed class BannerBlackWindow : Node
{
    readonly Picture mBannerBlack = new("ui/blank") { Wide = true, Tall = true, Tint = 0 };

    public BannerBlackWindow()
    {
        (Wide, Floats) = (true, true);
        Add(mBannerBlack);
        this.In(Bottom);
    }

    /// <summary>The banner comes and goes, and grows with the window.</summary>
    protected override void OnUpdate() => (mBannerBlack.Active, Height) = (NativeSdkBridge.IsBannerShown, NativeSdkBridge.BannerHeight);
}

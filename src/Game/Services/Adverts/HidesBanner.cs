namespace Cubegrove.Game.Services;

/// <summary>Hides the banner while the window that has this behaviour is shown. Banners only appear in levels.</summary>
public sealed class HidesBanner : Behaviour
{
    protected override void OnShown() => NativeSdkBridge.HoldBanner(this);

    protected override void OnHidden()
    {
        NativeSdkBridge.ReleaseBanner(this);
        if (NativeSdkBridge.BannerAllowed && LevelManager.Instance.targetScene != SceneId.level_Main) NativeSdkBridge.ShowBanner();
    }
}

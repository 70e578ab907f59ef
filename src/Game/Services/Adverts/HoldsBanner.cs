namespace Cubegrove.Game.Services;

/// <summary>Keeps the banner away for as long as a window is shown that needs its place. Only levels have one.</summary>
public sealed class HoldsBanner : Behaviour
{
    protected override void OnShown() => NativeSdkBridge.HoldBanner(this);

    protected override void OnHidden()
    {
        NativeSdkBridge.ReleaseBanner(this);
        if (NativeSdkBridge.BannerAllowed && LevelManager.Instance.targetScene != SceneId.level_Main) NativeSdkBridge.ShowBanner();
    }
}

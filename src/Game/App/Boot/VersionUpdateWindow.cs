using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>There is a newer version. If this one is too old, there is no way past this window.</summary>
public sealed partial class VersionUpdateWindow : WindowBase
{
    protected override void OnCreated() => mButtonRenew.OnTap(NativeSdkBridge.OpenRate);

    protected override void OnShown()
    {
        var canBeClosed = VersionCheckManager.Instance.GetPopMode() != VersionPopMode.Pop_ForcedUpdate;
        (mButtonClose.Active, mAc_ESC) = (canBeClosed, canBeClosed ? OnClose : null);
    }
}

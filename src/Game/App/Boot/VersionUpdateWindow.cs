using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Tells the player that there is a newer version. Can't be closed if this version is too old to be played.</summary>
public sealed partial class VersionUpdateWindow : WindowBase
{
    protected override void OnCreated() => mButtonRenew.OnTap(NativeSdkBridge.OpenRate);

    protected override void OnShown()
    {
        var canBeClosed = VersionCheckManager.Instance.GetPopMode() != VersionPopMode.Pop_ForcedUpdate;
        (mButtonClose.Active, mAc_ESC) = (canBeClosed, canBeClosed ? OnClose : null);
    }
}

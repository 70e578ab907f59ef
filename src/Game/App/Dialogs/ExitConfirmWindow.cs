using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Asks whether the player wants to leave the game. Opened by the back key on the home screen.</summary>
public sealed partial class ExitConfirmWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonExit.OnTap(NativeSdkBridge.ExitApp);
        mButtonCancel.Clicked += OnClose;
    }

    protected override void OnShown() => mText.Localise(SavingNotice.Key ?? "exitText");
}

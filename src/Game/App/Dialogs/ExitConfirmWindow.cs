using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>The back key of the home screen leads here.</summary>
public sealed partial class ExitConfirmWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonClose.Active = false;
        mButtonExit.OnTap(NativeSdkBridge.ExitApp);
        mButtonCancel.Clicked += OnClose;
    }

    protected override void OnShown() => mText.Say(SavingNotice.Key ?? "exitText");
}

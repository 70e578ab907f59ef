using Cubegrove.Game.Services;
namespace Cubegrove.Game.App;

/// <summary>Asks once for consent to the privacy policy. Closing the window counts as "no"; the player can play in either case.</summary>
public sealed partial class PrivacyWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonPrivacy.Clicked += AppPages.OpenPrivacy;
        mButtonTerms.Clicked += AppPages.OpenTerms;
        mButtonAccept.Clicked += OnAccept;
    }

    void OnAccept()
    {
        PrivacyPopupState.Instance.SetAccepted();
        Answer(true);
    }

    protected override void OnClose() => Answer(false);

    void Answer(bool accepted)
    {
        NativeSdkBridge.SetConsent(accepted);
        Close();
    }
}

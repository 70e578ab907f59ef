using Cubegrove.Game.Services;
namespace Cubegrove.Game.Settings;

/// <summary>Social accounts, which take the player's progress along to other devices. There is one at a time.</summary>
public sealed partial class LogInWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonFacebookLogIn.OnTap(() =>
        {
            if (NativeSdkBridge.HasLoginFacebook()) NativeSdkBridge.FacebookLogOut(); else NativeSdkBridge.FacebookLogin();
        });
        mButtonIOSLogIn.OnTap(() =>
        {
            if (NativeSdkBridge.IsAppleLoggedIn()) NativeSdkBridge.AppleLogOut(); else NativeSdkBridge.StartAppleLogin();
        });
    }

    protected override void OnShown()
    {
        RefreshButtons();
        Every(1, RefreshButtons);                            // the phone logs in and out without a word
    }

    void RefreshButtons()
    {
        var (facebook, apple) = (NativeSdkBridge.HasLoginFacebook(), NativeSdkBridge.IsAppleLoggedIn());
        mButtonFacebookLogIn.Active = !GameUtils.IsIosPlatform() || facebook || !apple;
        mButtonIOSLogIn.Active = GameUtils.IsIosPlatform() && !facebook;
        mButtonFacebookLogIn.Caption.Say(facebook ? "LogOut" : "LogIn");
        mButtonIOSLogIn.Caption.Say(apple ? "LogOut_IOS" : "LogIn_IOS");
    }
}

public enum LogInKind { facebook, ios }

/// <summary>Offers to try once more what the phone has reported as failed.</summary>
public sealed partial class LogInFailWindow : WindowBase
{
    public void SetLoginKind(LogInKind kind) => (mButtonFacebookLogIn.Active, mButtonIOSLogIn.Active) = (kind == LogInKind.facebook, kind == LogInKind.ios);

    protected override void OnCreated()
    {
        SetLoginKind(LogInKind.facebook);
        mButtonFacebookLogIn.Clicked += () => TryAgain(NativeSdkBridge.HasLoginFacebook, NativeSdkBridge.FacebookLogin);
        mButtonIOSLogIn.Clicked += () => TryAgain(NativeSdkBridge.IsAppleLoggedIn, NativeSdkBridge.StartAppleLogin);
    }

    /// <summary>Logs in, unless that has worked meanwhile.</summary>
    void TryAgain(Func<bool> isIn, Action logIn)
    {
        PlayClick();
        Close(() =>
        {
            if (!isIn()) logIn();
        });
    }
}

using Cubegrove.Game.Services;
namespace Cubegrove.Game.Settings;

/// <summary>
/// Lets the player log in to a social account, which saves the progress for other devices. Only one account can be used at a time.
/// </summary>
public sealed partial class LogInWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonFacebookLogIn.OnTap(SettingWindow.ToggleLogin);
        mButtonIOSLogIn.OnTap(() =>
        {
            if (NativeSdkBridge.IsAppleLoggedIn()) NativeSdkBridge.AppleLogOut(); else NativeSdkBridge.StartAppleLogin();
        });
    }

    protected override void OnShown()
    {
        RefreshButtons();
        Every(1, RefreshButtons);                            // the phone sends no message after a login or logout
    }

    void RefreshButtons()
    {
        var (facebook, apple) = (NativeSdkBridge.HasLoginFacebook(), NativeSdkBridge.IsAppleLoggedIn());
        mButtonFacebookLogIn.Active = !GameUtils.IsIosPlatform() || facebook || !apple;
        mButtonIOSLogIn.Active = GameUtils.IsIosPlatform() && !facebook;
        mButtonFacebookLogIn.Caption.Localise(facebook ? "LogOut" : "LogIn");
        mButtonIOSLogIn.Caption.Localise(apple ? "LogOut_IOS" : "LogIn_IOS");
    }
}

public enum LogInKind { facebook, ios }

/// <summary>Shown after a failed login. Lets the player try again.</summary>
public sealed partial class LogInFailWindow : WindowBase
{
    public void SetLoginKind(LogInKind kind)
    {
        mButtonFacebookLogIn.Active = kind == LogInKind.facebook;
        mButtonIOSLogIn.Active = kind == LogInKind.ios;
    }

    protected override void OnCreated()
    {
        SetLoginKind(LogInKind.facebook);
        mButtonFacebookLogIn.Clicked += () => TryAgain(NativeSdkBridge.HasLoginFacebook, NativeSdkBridge.FacebookLogin);
        mButtonIOSLogIn.Clicked += () => TryAgain(NativeSdkBridge.IsAppleLoggedIn, NativeSdkBridge.StartAppleLogin);
    }

    /// <summary>Closes the window and starts the login, unless the player is logged in by now.</summary>
    void TryAgain(Func<bool> isLoggedIn, Action logIn)
    {
        PlayClick();
        Close(() =>
        {
            if (!isLoggedIn()) logIn();
        });
    }
}

using Cubegrove.Game.Services;
namespace Cubegrove.Game.Settings;

/// <summary>Logs in and out of social accounts, which carry the progress to other devices. Only one can be used at a time.</summary>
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
        Every(1, RefreshButtons);                            // the phone sends no message when its login state changes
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

/// <summary>Shown when a login has failed: offers to try again.</summary>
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

using Cubegrove.Game.Board;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Settings;

/// <summary>Settings for sound, music, vibration, name and portrait, with buttons that open the windows for all other settings.</summary>
public sealed partial class SettingWindow : WindowBase
{
    protected override void OnCreated()
    {
        mButtonSound.Clicked += () => Change(AudioManager.Instance.ToggleSound);
        mButtonMusic.Clicked += () => Change(AudioManager.Instance.ToggleMusic);
        mButtonShake.Clicked += () => Change(static () => ShakeManager.Instance.SetEnabled(!ShakeManager.Instance.IsEnabled()));
        mButtonPortrait.Clicked += () => Open<UserPortraitWindow>(window => window.SetOnConfirmed(RefreshPortrait));
        mButtonUserName.Clicked += OnUserNameClick;
        ButtonListener.Get(mText_UserName, scaleOnPress: false).onClick = _ => OnUserNameClick();
        mButtonFaceBook.Clicked += () => Change(ToggleLogin);
        mButtonSaveData.Clicked += () => Open<LogInWindow>();
        mButtonContactUs.OnTap(NativeSdkBridge.SendMail);
        mButtonLanguage.Clicked += () => Open<LanguageSwitchWindow>();
        mButtonRestore.Clicked += PlayClick;
        mButtonPrivacy.OnTap(AppPages.OpenPrivacy);
        mButtonRate.OnTap(OnRateClick);
        mButtonOrder.Clicked += () => Open<OrderWindow>();
        mButtonAssist.Clicked += () => Open<EditorAssistWindow>();
        mButtonAssist.Active = LevelFilePaths.IsEditorMode;
        (mButtonRestore.Active, mButtonRate.Active) = (GameUtils.IsIosPlatform(), !GameUtils.IsIosPlatform());
    }

    protected override void OnShown()
    {
        Refresh();
        Every(1, RefreshAccount);
    }

    protected override void Refresh()
    {
        var settings = AudioManager.Instance.GetSettings();
        (mButtonSound.On, mButtonMusic.On) = (!settings.soundMuted, !settings.musicMuted);
        (mButtonShake.On, mButtonShake.Active) = (ShakeManager.Instance.IsEnabled(), ShakeManager.Instance.IsSupported());
        mButtonSaveData.Active = GameUtils.IsIosPlatform() && NativeSdkBridge.IsAppleLoginAvailable();
        mButtonFaceBook.Active = !mButtonSaveData.Active;
        RefreshAccount();
        RefreshUserName();
        RefreshPortrait();
    }

    void RefreshUserName()
    {
        var player = UserNameManager.Instance;
        if (player.UserName == "") mText_UserName.Localise("PleaseEnterYourName"); else mText_UserName.Show(player.UserName);
        mButtonUserName.Active = player.ChangeNameTimes == 0;
    }

    void RefreshPortrait() => mButtonPortrait.ShowPlayer();

    /// <summary>
    /// Updates the login button and the code of the account, with which the player can continue on another device. Called every second,
    /// because the phone sends no message after a login or logout.
    /// </summary>
    void RefreshAccount()
    {
        mAccount.Active = NativeSdkBridge.HasLoginFacebook();
        mButtonFaceBook.Caption.Localise(mAccount.Active ? "LogOut" : "Connect");
        mTextAccount.Show(mAccount.Active ? NativeSdkBridge.FacebookAccount.Id : "");
    }

    void Change(Action toggle)
    {
        PlayClick();
        toggle();
        Refresh();
    }

    // ---- buttons that open other windows

    static void Open<T>(Action<T>? onShown = null) where T : WindowBase, new()
    {
        PlayClick();
        PanelHelper.ShowPanel(onShown);
    }

    /// <summary>Lets the player enter a name, or change it once.</summary>
    void OnUserNameClick()
    {
        var player = UserNameManager.Instance;
        if (player.UserName == "") Open<InputNameWindow>(window => window.SetOnClosed(RefreshUserName));
        else if (player.ChangeNameTimes == 0) Open<ChangeNameWindow>(window => window.SetOnClosed(RefreshUserName));
        else
        {
            PlayClick();
            SimpleInfoTipWindow.Tell("HasChangeName");
        }
    }

    public static void ToggleLogin()
    {
        if (NativeSdkBridge.HasLoginFacebook()) NativeSdkBridge.FacebookLogOut(); else NativeSdkBridge.FacebookLogin();
    }

    static void OnRateClick()
    {
        NativeSdkBridge.OpenRate();
        PlayerDataManager.Instance.inventory.SetHasRated(true);
    }
}

using Cubegrove.Game.Player;
namespace Cubegrove.Game.Settings;

sealed class SettingsSamples : Samples
{
    public SettingsSamples()
    {
        Window<SettingWindow>(before: () =>
        {
            UserNameManager.Instance.SetUserName("Anna");
            UserPortraitManager.Instance.SetPortraitId(0);
        });
        Window<LanguageSwitchWindow>();
        Window<ChangeNameWindow>();
        Window<LogInWindow>();
        Window<LogInFailWindow>();
        Window<InputNameWindow>();
        Window<UserPortraitWindow>(before: () => UserPortraitManager.Instance.SetPortraitId(4));
    }
}

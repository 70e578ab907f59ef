namespace Cubegrove.Game.Settings;

sealed class SettingsSamples : Samples
{
    public SettingsSamples()
    {
        Window<SettingsWindow>(window => window.Show("Anna", 0, "1.0.3"));
        Window<LanguageWindow>(window => window.Show("en"));
    }
}

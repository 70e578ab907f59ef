namespace Cubegrove.Game.App;

sealed class AppSamples : Samples
{
    public AppSamples()
    {
        Window<SimpleInfoTipWindow>(window => window.ShowTip(LocalizationManager.Instance.GetText("HasChangeName")!.text));
    }
}

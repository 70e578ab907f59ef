namespace Cubegrove.Game.App;

/// <summary>
/// Tells the player, once, that nothing can be saved, and why. It stands beside the scenes and outlives them:
/// a message that went with its scene before it was read comes again in the next one.
/// </summary>
public sealed class SavingNotice : Node
{
    bool wasRead;

    /// <summary>Says what keeps the game from saving now; none if nothing does.</summary>
    public static string? Key => RunningGame.Current.Store.Trouble switch
    {
        SavingTrouble.FullDisk => "NotSavedFullDisk",
        SavingTrouble.NoAccess => "NotSavedNoAccess",
        _ => null,
    };

    public static bool IsOpen => PanelHelper.GetPanel<InfoTipWindow>() is { Active: true };

    protected override void OnShown() => Every(1, Look);

    void Look()
    {
        if (wasRead || Key is not { } key || LoadingWindow.mIsLoading || IsOpen) return;
        PanelHelper.ShowPanel<InfoTipWindow>(window => window.Setup(
            InfoTipButtonMode.one_button, () => wasRead = true, null, "", LocalizationManager.Instance.GetText(key)?.text ?? "", "Confirm", "Cancel"));
    }
}

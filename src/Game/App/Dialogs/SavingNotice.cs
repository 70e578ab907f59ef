namespace Cubegrove.Game.App;

/// <summary>
/// Tells the player, once, that the saved game was damaged, or that nothing can be saved, and why. It stands beside the scenes and outlives them:
/// a message that went with its scene before it was read comes again in the next one.
/// </summary>
public sealed class SavingNotice : Node
{
    readonly HashSet<string> read = [];

    static Store Store => RunningGame.Current.Store;

    /// <summary>Says what keeps the game from saving now; none if nothing does.</summary>
    public static string? Key => Store.Trouble switch
    {
        SavingTrouble.FullDisk => "NotSavedFullDisk",
        SavingTrouble.NoAccess => "NotSavedNoAccess",
        _ => null,
    };

    public static bool IsOpen => PanelHelper.GetPanel<InfoTipWindow>() is { Active: true };

    protected override void OnShown() => Every(1, Look);

    void Look()
    {
        if (LoadingWindow.mIsLoading || IsOpen) return;
        if (Store.WasDamaged) Tell("SavedGameDamaged");
        if (Key is { } key && !IsOpen) Tell(key);
    }

    void Tell(string key)
    {
        if (read.Contains(key)) return;
        PanelHelper.ShowPanel<InfoTipWindow>(window => window.Setup(
            InfoTipButtonMode.one_button, () => read.Add(key), null, "", LocalizationManager.Instance.GetText(key)?.text ?? "", "Confirm", "Cancel"));
    }
}

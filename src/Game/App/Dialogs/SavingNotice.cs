namespace Cubegrove.Game.App;

/// <summary>
/// Tells the player that the saved game was damaged, or that nothing can be saved at present. Each message is shown until the player
/// has confirmed it. If the scene changes before that, it is shown again in the next scene, since this node belongs to none.
/// </summary>
public sealed class SavingNotice : Node
{
    readonly HashSet<string> confirmedKeys = [];

    static Store Store => RunningGame.Current.Store;

    /// <summary>Key of the text that explains why the game can't be saved at present; null if it can.</summary>
    public static string? Key => Store.Error switch
    {
        SavingError.FullDisk => "NotSavedFullDisk",
        SavingError.NoAccess => "NotSavedNoAccess",
        _ => null,
    };

    public static bool IsOpen => PanelHelper.GetPanel<InfoTipWindow>() is { Active: true };

    protected override void OnShown() => Every(1, ShowProblem);

    void ShowProblem()
    {
        if (LoadingWindow.mIsLoading || IsOpen) return;
        if (Store.WasDamaged) Tell("SavedGameDamaged");
        if (Key is { } key && !IsOpen) Tell(key);
    }

    void Tell(string key)
    {
        if (confirmedKeys.Contains(key)) return;
        var text = LocalizationManager.Instance.GetText(key)?.text ?? "";
        PanelHelper.ShowPanel<InfoTipWindow>(window =>
            window.Setup(InfoTipButtonMode.one_button, () => confirmedKeys.Add(key), null, "", text, "Confirm", "Cancel"));
    }
}

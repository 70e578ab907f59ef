using Cubegrove.Game.Map;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of widgets that show the progress of a party's current stage. A tap opens the party's window, from which the player can start the
/// next level. No screen uses them yet.
/// </summary>
public abstract class MainAnniversaryWidget<TWindow> : Element where TWindow : AnniversaryWindow, new()
{
    readonly AnniversaryManager party;
    readonly AnniversaryProgress mProgress;
    readonly Node mGroup = new() { Wide = true };

    protected MainAnniversaryWidget(AnniversaryManager party)
    {
        this.party = party;
        Fill(mGroup.With(mProgress = new(party)));
    }

    protected override void OnCreated() => ButtonListener.Get(mGroup).onClick = static _ =>
    {
        PlayClick();
        PanelHelper.ShowPanel<TWindow>(static window => window.Setup(PlayLevel.Open));
    };

    protected override void OnShown() => Every(1, () =>
    {
        mGroup.Active = party.IsValid;
        mProgress.Refresh();
    });
}

public sealed class MainAnniversary2022Widget() : MainAnniversaryWidget<Anniversary2022Window>(Anniversary2022Manager.Instance);

public sealed class MainAnniversary2022Widget_NewYear_2023() : MainAnniversaryWidget<Anniversary2022Window_NewYear_2023>(
    Anniversary2022NewYear2023Manager.Instance);

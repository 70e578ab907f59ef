namespace Cubegrove.Game.Events;

/// <summary>Invitation to the current stage of the mission, with a button to join.</summary>
public sealed class SpaceMissionJoinWindow() : JoinWindow("SpaceMissionTittle", "space/invitation", SpaceMissionManager.Instance)
{
    protected override string Rules => "SpaceMissionDesc";
    protected override object[] RulesArguments => [LocalizationManager.Instance.GetText(SpaceMissionManager.Instance.Current.Title)!.text];
    protected override void ShowRace() => PanelHelper.ShowPanel<SpaceMissionWindow>();
}

namespace Cubegrove.Game.Events;

/// <summary>Says where the mission leads, and lets the player join.</summary>
public sealed class SpaceMissionJoinWindow() : JoinWindow("SpaceMissionTittle", "space/invitation", SpaceMissionManager.Instance)
{
    protected override string Rules => "SpaceMissionDesc";
    protected override object[] RulesArguments => [LocalizationManager.Instance.GetText(SpaceMissionManager.Instance.Current.Title)!.text];
    protected override void ShowRace() => PanelHelper.ShowPanel<SpaceMissionWindow>();
}

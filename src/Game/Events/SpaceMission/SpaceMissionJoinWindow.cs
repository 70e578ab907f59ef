namespace Cubegrove.Game.Events;

/// <summary>Invitation to the current stage of the mission, with a button to join.</summary>
public sealed class SpaceMissionJoinWindow() : JoinWindow("SpaceMissionTittle", "space/invitation-moon", SpaceMissionManager.Instance)
{
    static MissionStage Stage => SpaceMissionManager.Instance.Current;

    protected override string Rules => "SpaceMissionDesc";
    protected override object[] RulesArguments => [LocalizationManager.Instance.GetText(Stage.Title)!.text];

    protected override void Refresh()
    {
        base.Refresh();
        mPicture.Image = $"space/invitation-{Stage.Planet}";
    }

    protected override void ShowRace() => PanelHelper.ShowPanel<SpaceMissionWindow>();
}

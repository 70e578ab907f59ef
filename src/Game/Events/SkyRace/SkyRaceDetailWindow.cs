namespace Cubegrove.Game.Events;

/// <summary>Invitation to the sky race, with its rules and a button to join.</summary>
public sealed class SkyRaceDetailWindow() : JoinWindow("SkyRaceTittle", "sky-race/invitation", SkyRaceManager.Instance)
{
    protected override string Rules => SkyRaceManager.Instance.LastPrize switch
    {
        0 => "SkyRaceDesc_1st",
        1 => "SkyRaceDesc_2nd",
        2 => "SkyRaceDesc_3rd",
        _ => "SkyRaceDesc",
    };
    protected override object[] RulesArguments => [SkyRaceManager.Instance.Target];
    protected override void ShowRace() => PanelHelper.ShowPanel<SkyRaceWindow>();
}

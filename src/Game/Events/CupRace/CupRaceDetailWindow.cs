namespace Cubegrove.Game.Events;

public sealed class CupRaceDetailWindow() : InvitationWindow("CupTittle", "cup-race/podium", CupRaceManager.Instance)
{
    protected override string Rules => CupRaceManager.Instance.HasFirstWin ? "CupInfo" : "CupStartInfo";
    protected override object[] RulesArguments => [CupRaceManager.FreeMinutes];
}

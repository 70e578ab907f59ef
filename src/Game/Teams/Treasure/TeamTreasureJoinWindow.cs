namespace Cubegrove.Game.Teams;

public sealed class TeamTreasureJoinWindow()
    : TeamEventJoinWindow("TeamTreasureTittle", "treasure/invitation", TeamTreasureManager.Instance)
{
    protected override string Rules => TeamEventManager.HasTeam ? "TeamTreasureDesc" : "TeamTreasureNoTeamDesc";
}

namespace Cubegrove.Game.Teams;

public sealed class TeamBattleJoinWindow() : TeamEventJoinWindow("TeamBattleTittle", "battle/invitation", TeamBattleManager.Instance)
{
    protected override string Rules => TeamEventManager.HasTeam ? "TeamBattleDesc" : "TeamBattleNoTeamDesc";
}

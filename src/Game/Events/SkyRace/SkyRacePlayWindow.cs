namespace Cubegrove.Game.Events;

/// <summary>Explains the rules to players who have already joined. Its button leads to the next level.</summary>
public sealed class SkyRacePlayWindow() : InvitationWindow("SkyRaceTittle", "sky-race/invitation", SkyRaceManager.Instance)
{
    protected override string Rules => "SkyRaceRankDesc";
    protected override object[] RulesArguments => [SkyRaceManager.Instance.Target];
}

namespace Cubegrove.Game.Events;

/// <summary>What the race is about, for those who are in it, and the next level.</summary>
public sealed class SkyRacePlayWindow() : InvitationWindow("SkyRaceTittle", "sky-race/invitation", SkyRaceManager.Instance)
{
    protected override string Rules => "SkyRaceRankDesc";
}

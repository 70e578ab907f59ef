namespace Cubegrove.Game.Events;

/// <summary>Explains the race to players who have joined it, and leads to the next level.</summary>
public sealed class SkyRacePlayWindow() : InvitationWindow("SkyRaceTittle", "sky-race/invitation", SkyRaceManager.Instance)
{
    protected override string Rules => "SkyRaceRankDesc";
}

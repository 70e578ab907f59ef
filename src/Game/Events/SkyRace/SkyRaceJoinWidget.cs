namespace Cubegrove.Game.Events;

/// <summary>Card of the sky race.</summary>
public sealed class SkyRaceJoinWidget() : FlightCard(SkyRaceManager.Instance, "SkyRaceTittle", "SkyRaceBannerDesc");

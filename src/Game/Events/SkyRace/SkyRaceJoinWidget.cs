namespace Cubegrove.Game.Events;

/// <summary>Card that shows the state of the sky race.</summary>
public sealed class SkyRaceJoinWidget() : FlightCard(SkyRaceManager.Instance, "SkyRaceTittle", "SkyRaceBannerDesc");

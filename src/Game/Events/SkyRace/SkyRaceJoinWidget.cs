namespace Cubegrove.Game.Events;

public sealed class SkyRaceJoinWidget() : FlightCard(SkyRaceManager.Instance, "SkyRaceTittle", "SkyRaceBannerDesc");

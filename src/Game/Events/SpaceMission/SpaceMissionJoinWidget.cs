namespace Cubegrove.Game.Events;

public sealed class SpaceMissionJoinWidget() : FlightCard(SpaceMissionManager.Instance, "SpaceMissionTittle", "SpaceMissionBannerDesc");

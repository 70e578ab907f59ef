namespace Cubegrove.Game.Events;

/// <summary>Card of the space mission.</summary>
public sealed class SpaceMissionJoinWidget() : FlightCard(SpaceMissionManager.Instance, "SpaceMissionTittle", "SpaceMissionBannerDesc");

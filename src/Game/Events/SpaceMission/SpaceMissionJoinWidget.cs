namespace Cubegrove.Game.Events;

/// <summary>Card that shows the state of the space mission.</summary>
public sealed class SpaceMissionJoinWidget() : FlightCard(SpaceMissionManager.Instance, "SpaceMissionTittle", "SpaceMissionBannerDesc");

namespace Cubegrove.Game.Events;

public sealed class ClearanceWindow() : RaceWindow("ClearanceTitle", ClearanceManager.Instance);

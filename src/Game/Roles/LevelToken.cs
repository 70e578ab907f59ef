namespace Cubegrove.Game.Roles;

/// <summary>The events that receive tokens for a won level. They receive them in this order.</summary>
public enum LevelToken { pass, skyRace, spaceMission, teamTreasure, teamBattle, cupRace, clearance, winningStreak }

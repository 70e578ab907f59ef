namespace Cubegrove.Game.Roles;

/// <summary>Events that receive tokens for a won level, in the order in which they receive them.</summary>
public enum LevelToken { pass, skyRace, spaceMission, teamTreasure, teamBattle, cupRace, clearance, winningStreak }

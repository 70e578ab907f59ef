namespace Cubegrove.Game.Roles;

/// <summary>The events that get tokens for a won level, in the order in which they get them.</summary>
public enum LevelToken { pass, skyRace, spaceMission, teamTreasure, teamBattle, cupRace, clearance, winningStreak }

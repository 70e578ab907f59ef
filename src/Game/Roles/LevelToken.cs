namespace Cubegrove.Game.Roles;

/// <summary>What a won level brings to events, in the order in which they get it.</summary>
public enum LevelToken { pass, skyRace, spaceMission, teamTreasure, teamBattle, cupRace, clearance, winningStreak }

namespace Cubegrove.Game.App;

/// <summary>Scenes of the game. Their names are sent to analytics.</summary>
public enum SceneId { level_set_resolution, level_Init, level_Loading, level_Main, level_GamePlay, level_SmallGame, level_Editor }

namespace Cubegrove.Game.App;

/// <summary>Knows which scene the player is in. Does not switch scenes yet.</summary>
public sealed class LevelManager
{
    public static LevelManager Instance => RunningGame.Get<LevelManager>();

    public SceneId targetScene = SceneId.level_Init;
}

namespace Cubegrove.Game.Roles;

/// <summary>Does something at each change of scene: takes a mark for the level that begins, forgets who listened.</summary>
public interface IFollowsScenes
{
    void OnSceneSwitch(SceneId target);
}

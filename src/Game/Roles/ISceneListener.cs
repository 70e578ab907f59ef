namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that act on each change of scene, for example to drop the listeners of the scene that closes.</summary>
public interface ISceneListener
{
    void OnSceneSwitch(SceneId target);
}

namespace Cubegrove.Game.Map;

/// <summary>Scene with the map. <see cref="LevelMapLoaded"/> opens the home screen over it.</summary>
public sealed class MapScene : GameScene
{
    public MapScene() => Fill(new LevelMap(), new LevelMapLoaded());
}

namespace Cubegrove.Game.Map;

/// <summary>The map, and over it the home screen.</summary>
public sealed class MapScene : GameScene
{
    public MapScene() => Fill(new LevelMap(), new LevelMapLoaded());
}

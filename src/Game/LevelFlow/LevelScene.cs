using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Where levels are played: the country, the board in it, and the windows over both.</summary>
public sealed class LevelScene : GameScene
{
    public LevelScene()
    {
        Fill(new BGImageSize(), new GamePlay());
        Attach(new GamePlayLoaded());
    }
}

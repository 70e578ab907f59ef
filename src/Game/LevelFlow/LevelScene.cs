using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Scene in which levels are played: the background, the board, and the windows over both.</summary>
public sealed class LevelScene : GameScene
{
    public LevelScene()
    {
        Fill(new BGImageSize(), new GamePlay());
        Attach(new GamePlayLoaded());
    }
}

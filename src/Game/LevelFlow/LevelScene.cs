using Cubegrove.Game.Board;
namespace Cubegrove.Game.LevelFlow;

/// <summary>Where levels are played: the country, the board in it, the windows over both, and what flies between board and display.</summary>
public sealed class LevelScene : GameScene
{
    public LevelScene()
    {
        Fill(new BGImageSize(), new GamePlay());
        Add(new ItemCollectWindow(), new BreadDropWindow(), new BubbleCannonWindow(), new BigRocketPowerCollectWindow(), new BalloonLauncherWindow(), new RocketBoxWindow(), new BallLauncherWindow());
        Attach(new GamePlayLoaded());
    }
}

namespace Cubegrove.Game.MiniGames;

/// <summary>Scene of the stories, small games in which the player moves sticks to rescue somebody.</summary>
public sealed class SmallGameScene : GameScene
{
    public SmallGameScene()
    {
        var background = new Backdrop("stories/cliffs");
        Fill(background, new SmallGameRunningManager(background));
    }
}

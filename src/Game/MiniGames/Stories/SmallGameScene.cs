namespace Cubegrove.Game.MiniGames;

/// <summary>Scene of the stories, which the player solves by moving sticks.</summary>
public sealed class SmallGameScene : GameScene
{
    public SmallGameScene()
    {
        var background = new Backdrop("stories/cliffs");
        Fill(background, new SmallGameRunningManager(background));
    }
}

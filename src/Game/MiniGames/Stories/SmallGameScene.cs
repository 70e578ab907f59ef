namespace Cubegrove.Game.MiniGames;

/// <summary>Where stories are told with sticks.</summary>
public sealed class SmallGameScene : GameScene
{
    public SmallGameScene()
    {
        var country = new Backdrop("stories/cliffs");
        Fill(country, new SmallGameRunningManager(country));
    }
}

namespace Cubegrove.Engine.Tests;

public class DrawingTests
{
    /// <summary>The program draws between two steps, when no game is the current one.</summary>
    [Fact]
    public void A_game_is_drawn_from_outside()
    {
        using var game = new RunningGame(seed: 1, new SteadyClock(default), new(), TestGame.AssetFolder);
        using (game.Enter()) game.Screen.Add(new World(pixel: .01f).Add(new Sprite("ui/blank")));
        game.Step();
        var list = new DrawList(game.Assets.Letters);

        game.Show(list);

        Assert.Equal(1, list.Quads.Length);
    }
}

using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Rankings;

public sealed class RankingWindowTests : IDisposable
{
    readonly MapGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void The_ranking_window_shows_players_only_while_the_player_is_logged_in()
    {
        Gallery.Scenes["RankPlayers"](1);
        var window = new RankingWindow();
        game.Screen.Add(window);
        game.Game.Step(60);
        Assert.Empty(Rows());

        game.Game.Tap(window.Visible<TextButton>().Single());
        game.Game.Device.Accounts.Sheet.Confirm();
        game.Game.Step(120);
        Assert.Equal("You", Rows().Last().Visible<Text>().ElementAt(1).Value);
        Assert.True(Rows().Count() > 5);

        game.Game.Device.Answers.Remove("HasLoginFacebook");
        game.Game.Step(61);
        Assert.Empty(Rows());

        IEnumerable<RankLvElement> Rows() => window.Visible<RankLvElement>();
    }
}

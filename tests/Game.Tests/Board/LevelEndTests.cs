using Cubegrove.Game.Board;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Tests.Board;

public sealed class LevelEndTests : BoardTests
{
    static int Lives => PlayerDataManager.Instance.inventory.live;

    void UseLastMove(LevelKind kind = LevelKind.normal)
    {
        game.Level("r r b b\ng y g y", moves: 1, kind: kind);
        game.Tap(0, 1);
        game.Settle();
    }

    [Fact]
    public void Who_is_out_of_moves_may_play_on_or_lose()
    {
        UseLastMove();
        Assert.Equal(["MovesUseOutWindow"], Windows);
        Assert.Equal(5, Lives);
        game.Tap(2, 1);
        Assert.Equal(1, game.Status.movesUsed);

        (game.Status.movesLimit, game.Status.endWindowShown) = (2, false);           // bought one more
        game.Tap(2, 1);
        game.Settle();
        Assert.Equal(["MovesUseOutWindow", "MovesUseOutWindow"], Windows);

        (game.Status.movesOfferDeclined, game.Status.endWindowShown) = (true, false);
        game.Settle();
        Assert.Equal("FailWindow", Windows.Last());
        Assert.Equal((4, 1), (Lives, game.Status.failStreak));
        game.Step(60);
        Assert.Equal(3, Windows.Count());
    }

    [Fact]
    public void A_gold_level_ends_with_its_moves()
    {
        UseLastMove(LevelKind.gold_level);
        Assert.Equal(["GoldLevelVictoryWindow"], Windows);
        Assert.Equal(5, Lives);
    }

    [Fact]
    public void A_won_level_opens_its_windows_once()
    {
        game.Level("r r b b\ng y g y", goals: "cube red 2");
        game.Tap(0, 1);
        game.Settle();
        game.Step(60);

        Assert.Equal(["EndRocketWindow", "VictoryWindow"], Windows);
        game.Tap(2, 1);
        Assert.Equal(1, game.Status.movesUsed);
    }
}

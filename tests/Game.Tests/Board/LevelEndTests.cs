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

        PanelHelper.HidePanel("MovesUseOutWindow");
        (game.Status.movesOfferDeclined, game.Status.endWindowShown) = (true, false);
        game.Settle();
        Assert.Equal(["FailWindow"], Windows);
        game.Step(60);
        Assert.Equal((4, 1), (Lives, game.Status.failStreak));
    }

    [Fact]
    public void A_gold_level_ends_with_its_moves()
    {
        UseLastMove(LevelKind.gold_level);
        Assert.DoesNotContain("MovesUseOutWindow", Windows);
        Assert.Equal((true, 5), (game.Status.endWindowShown, Lives));
    }

    [Fact]
    public void A_won_level_opens_its_windows_one_after_the_other()
    {
        game.Level("r r b b\ng y g y", moves: 1, goals: "cube red 2");
        game.Tap(0, 1);
        game.Settle();
        Assert.Equal(["EndRocketWindow"], Windows);

        game.Step(60 * 4);
        Assert.Equal(["VictoryWindow"], Windows);
        game.Tap(2, 1);
        Assert.Equal(1, game.Status.movesUsed);
    }
}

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
    public void A_player_without_moves_can_continue_or_lose()
    {
        UseLastMove();
        Assert.Equal((true, 1, 5), (game.Status.endWindowShown, game.Status.reliveCount, Lives));
        Assert.Equal(["MovesUseOutWindow"], Windows);
        game.Tap(2, 1);
        Assert.Equal(1, game.Status.movesUsed);
        game.Step(30);                                       // otherwise the next tap would count as a double click

        PanelHelper.HidePanel("MovesUseOutWindow");
        (game.Status.movesLimit, game.Status.endWindowShown) = (2, false);           // one move bought
        game.Tap(2, 1);
        game.Settle();
        Assert.Equal((true, 2, 5), (game.Status.endWindowShown, game.Status.reliveCount, Lives));

        PanelHelper.HidePanel("MovesUseOutWindow");
        (game.Status.movesOfferDeclined, game.Status.endWindowShown) = (true, false);
        game.Settle();
        game.Step(60);
        Assert.Equal((true, 2, 4, 1), (game.Status.endWindowShown, game.Status.reliveCount, Lives, game.Status.failStreak));
        Assert.Equal(["FailWindow"], Windows);
    }

    [Fact]
    public void A_gold_level_ends_with_its_last_move()
    {
        UseLastMove(LevelKind.gold_level);
        Assert.Equal((true, 0, 5), (game.Status.endWindowShown, game.Status.reliveCount, Lives));
    }

    [Fact]
    public void The_level_does_not_end_before_a_bear_has_fallen_where_ice_melts()
    {
        game.Level("""
            r   r  y  b
            g   y  be g
            i<3 _  _  _
            """, moves: 1, goals: "bear 1");
        game.Hit(0, 0);
        game.Step(11);
        game.Hit(0, 0);
        game.Tap(0, 2);
        game.Settle();
        Assert.True(game.Status.goalsReached);
    }

    [Fact]
    public void A_won_level_ignores_taps()
    {
        game.Level("r r b b\ng y g y", goals: "cube red 2");
        game.Tap(0, 1);
        game.Settle();
        Assert.True(game.Status.goalsReached);
        game.Tap(2, 1);
        Assert.Equal((1, 5), (game.Status.movesUsed, Lives));
    }
}

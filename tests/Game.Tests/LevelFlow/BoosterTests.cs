namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class BoosterTests : DisplayTests
{
    [Fact]
    public void Only_one_booster_can_be_selected_and_a_second_tap_deselects_it()
    {
        for (var click = 0; click < 2; click++) game.Tap(Button(PrizeKind.prop_rocket_cross));        // a double click counts as one click
        game.Tap(Button(PrizeKind.prop_hammer));
        Assert.Equal(InLevelBoosterKind.rocket_cross, game.Status.selectedBooster);
        game.Step(30);
        game.Tap(Button(PrizeKind.prop_rocket_cross));
        Assert.Equal(InLevelBoosterKind.none, game.Status.selectedBooster);
        Assert.Equal((1, 1), (Inventory.hammerNum.Value, Inventory.crossRocketNum.Value));
    }

    [Fact]
    public void A_booster_that_was_bought_in_a_pack_is_selected_and_not_offered_again()
    {
        Inventory.SetGameProp1(0);
        game.Tap(Button(PrizeKind.prop_hammer));
        PlayerDataManager.Instance.OnPurchaseSuccess(Products.FirstPack);
        game.Step(Second);
        game.Tap(0, 0);                                      // closes the reward pop-up, which covers the board
        game.Step(Second);
        Assert.Equal(["GameWindow"], game.Windows);
        Assert.Equal(InLevelBoosterKind.hammer, game.Status.selectedBooster);
    }

    [Fact]
    public void The_pause_menu_does_not_open_while_the_board_moves_or_a_booster_is_selected()
    {
        var pause = Display.All<Button>().Single(static button => button.All<Picture>().Any(static picture => picture.Image == "ui/pause"));
        void AssertPauseMenuStaysClosed()
        {
            game.Tap(pause);
            PressEscape();
            game.Step(Second / 2);
            Assert.Equal(["GameWindow"], game.Windows);
        }
        game.Tap(0, 2);
        for (var steps = 0; steps < Second && game.Status.movingPieces == 0; steps++) game.Step();
        Assert.NotEqual(0, game.Status.movingPieces);
        AssertPauseMenuStaysClosed();
        game.Settle();

        game.Tap(Button(PrizeKind.prop_hammer));
        AssertPauseMenuStaysClosed();
        game.Tap(Button(PrizeKind.prop_hammer));
        Assert.Equal((1, 5), (Inventory.hammerNum.Value, Inventory.live.Value));

        PressEscape();
        Assert.Contains("QuitConfirmWindow", game.Windows);
    }

    [Theory]
    [InlineData(PrizeKind.prop_hammer)]
    [InlineData(PrizeKind.prop_rocket_cross)]
    [InlineData(PrizeKind.prop_ferrisWheel)]
    public void A_booster_costs_one_of_its_own_kind(PrizeKind booster)
    {
        game.Tap(Button(booster));
        game.Tap(0, 2);

        PrizeKind[] all = [PrizeKind.prop_hammer, PrizeKind.prop_rocket_cross, PrizeKind.prop_ferrisWheel];
        Assert.Equal([booster], all.Where(static kind => Inventory.CountOf(kind) == 0));
    }

    [Fact]
    public void The_hammer_is_paid_when_used_and_hits_once()
    {
        Inventory.SetGameProp1(3);
        var box = game.Piece(1, 1)!;
        game.Tap(Button(PrizeKind.prop_hammer));
        game.Tap(1, 1);
        Assert.Equal((2, 3), (Inventory.hammerNum.Value, box.layers));

        game.Step((int)(.96f * Second));
        Assert.Equal(3, box.layers);
        game.Step(2);
        Assert.Equal(2, box.layers);

        game.Step((int)(.5f * Second) - 1);
        game.Tap(Button(PrizeKind.prop_hammer));
        Assert.Equal(InLevelBoosterKind.none, game.Status.selectedBooster);
        game.Step(2);
        game.Tap(Button(PrizeKind.prop_hammer));
        Assert.Equal((InLevelBoosterKind.hammer, 2), (game.Status.selectedBooster, box.layers));
    }

    /// <summary>Makes the last move, and selects the hammer while the cubes are still flying to their goal.</summary>
    void SelectHammerAfterLastMove(string goals)
    {
        GamePlay.OpenOverlayLayers();
        game.Level("r r b y\ng y bx r\nb y r g", moves: 1, goals: goals);
        game.Tap(0, 2);
        game.StepUntil(Display.CanUseHudButtons);
        game.Tap(Button(PrizeKind.prop_hammer));
    }

    [Fact]
    public void A_hammer_that_is_used_after_the_last_move_can_still_win_the_level()
    {
        SelectHammerAfterLastMove("cube red 2, box 1");
        game.Tap(2, 1);
        game.StepUntil(() => game.Status.endWindowShown);
        Assert.Equal((1, true), (game.Status.hammerUses, game.Status.goalsReached));
    }

    [Fact]
    public void A_selected_booster_is_not_used_by_taps_on_the_offer_of_more_moves()
    {
        SelectHammerAfterLastMove("cube red 9, box 1");
        game.StepUntil(() => game.Status.endWindowShown);
        game.Step(Second);
        game.Tap(2, 1);
        Assert.Equal(0, game.Status.hammerUses);
    }
}

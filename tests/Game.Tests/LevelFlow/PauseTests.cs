namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class PauseTests : DisplayTests
{
    GamePauseWindow Pause()
    {
        GamePauseWindow menu = null!;
        PanelHelper.ShowPanel<GamePauseWindow>(shown => menu = shown);
        game.Step(Second);
        return menu;
    }

    Button PauseButton => Display.Visible<Button>().Single(static button =>
        button.Visible<Picture>().Any(static icon => icon.Image == "ui/pause"));

    /// <summary>The button that closes the menu is in the same place.</summary>
    [Fact]
    public void A_double_click_on_the_pause_button_only_opens_the_menu()
    {
        var pause = PauseButton.OnStage;
        game.Tap(pause);
        game.Step(6);
        game.Tap(pause);
        game.Step(Second);
        Assert.Contains("GamePauseWindow", game.Windows);

        game.Tap(pause);
        game.Step(Second);
        Assert.Equal(["GameWindow"], game.Windows);
    }

    /// <summary>The second click comes when the menu has closed.</summary>
    [Fact]
    public void The_double_click_that_closes_the_pause_menu_is_not_a_move()
    {
        Pause();
        game.Tap(0, 2);
        game.Step(12);
        game.Tap(0, 2);
        game.Step(Second);

        Assert.Equal(["GameWindow"], game.Windows);
        Assert.Equal(0, game.Status.movesUsed);
    }

    [Fact]
    public void Releasing_a_pressed_button_over_the_board_is_not_a_move()
    {
        game.Screen.Pointer.Down(PauseButton.OnStage);
        game.Step();
        game.Screen.Pointer.Up(game.Board.StagePointOf(game.Piece(0, 2)!.GetLocalPosition()));
        game.Step();

        Assert.Equal(0, game.Status.movesUsed);
    }

    [Fact]
    public void The_background_stays_dark_between_the_pause_menu_and_the_quit_question()
    {
        game.Tap(Pause().All<Button>().First());
        for (var i = 0; i < Second / 2; i++)
        {
            game.Step();
            Assert.Equal(.8f, game.Screen.Visible<Darkness>().Max(static dark => dark.Alpha), .05f);
        }
    }
}

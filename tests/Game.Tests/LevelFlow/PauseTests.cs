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

    [Fact]
    public void A_tap_that_ends_the_pause_is_no_move()
    {
        Pause();
        game.Tap(0, 2);
        game.Step(Second);

        Assert.Equal(["GameWindow"], game.Windows);
        Assert.Equal(0, game.Status.movesUsed);
    }

    [Fact]
    public void Whoever_leaves_a_pressed_button_for_the_board_plays_no_move()
    {
        game.Screen.Pointer.Down(Display.Visible<Button>().Single(static button => button.Visible<Picture>().Any(static icon => icon.Image == "ui/pause")).OnStage);
        game.Step();
        game.Screen.Pointer.Up(game.Board.StagePointOf(game.Piece(0, 2)!.GetLocalPosition()));
        game.Step();

        Assert.Equal(0, game.Status.movesUsed);
    }

    [Fact]
    public void It_stays_dark_between_the_menu_and_the_question()
    {
        game.Tap(Pause().All<Button>().First());
        for (var i = 0; i < Second / 2; i++)
        {
            game.Step();
            Assert.Equal(.8f, game.Screen.Visible<Darkness>().Max(static dark => dark.Alpha), .05f);
        }
    }
}

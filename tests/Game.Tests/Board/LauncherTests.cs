namespace Cubegrove.Game.Tests.Board;

/// <summary>Pieces that launch items over the board. The rules must wait until these items have landed.</summary>
public sealed class LauncherTests : BoardTests
{
    void Level(string board, int moves = 20, string goals = "cube orange 99", string more = "")
    {
        game.Level(board, moves, goals, more);
        GamePlay.OpenOverlayLayers();
    }

    [Fact]
    public void A_cannon_shoots_one_more_bubble_with_each_consecutive_move_that_hits_it()
    {
        Level("""
            b r g b r y
            c> y y g g p
            g b r r b b
            """, goals: "bubble 99", more: "drops: p 1");
        var salvos = new List<int>();
        foreach (var isHit in (bool[])[true, true, true, false, true])
        {
            var before = Bubbles;
            if (isHit) game.Hit(0, 1);
            game.Status.movesUsed++;
            game.Settle();
            salvos.Add(Bubbles - before);
        }

        Assert.Equal([1, 2, 3, 0, 1], salvos);
    }

    int Bubbles => Enumerable.Range(0, 18).Count(place => game.Cell(place % 6, place / 6).bubble > 0);

    [Fact]
    public void The_level_does_not_end_while_a_bubble_flies()
    {
        Level("""
            r r p y
            c> b y b
            """, moves: 1, goals: "bubble 1", more: "drops: p 1");
        game.Tap(0, 1);                                      // the last move; leaves no pair
        game.Step(70);
        Assert.Equal(
            (1, false, false, -1),
            (BubbleCannonWindow.Instance!.InFlight, game.Status.endWindowShown, game.Status.inputLocked, game.Status.lastShuffleMove));

        game.Hit(0, 0);                                      // the flying bubble is enough for the goal
        game.Step(20);
        Assert.Equal(1, BubbleCannonWindow.Instance!.InFlight);
        game.Settle();
        Assert.Contains("MovesUseOutWindow", Windows);
    }

    [Fact]
    public void Balls_without_a_free_cell_are_taken_off_the_goal()
    {
        Level("bs cw cw", goals: "ball 5");
        game.Hit(0, 0);
        Assert.Equal((3, 0), (game.Goal(0).required, BallLauncherWindow.Instance!.InFlight));
    }

    [Fact]
    public void A_jar_always_releases_five_bubbles()
    {
        Level("""
            r bc b
            g y  g
            b g  y
            """, more: "drops: p 1");
        game.Hit(1, 2);
        Assert.Equal(5, BubbleCannonWindow.Instance!.InFlight);
        game.Settle();
        Assert.Equal(5, Enumerable.Range(0, 9).Count(place => game.Cell(place % 3, place / 3).bubble > 0));
    }

    [Fact]
    public void A_basket_throws_its_balls_at_two_cubes()
    {
        Level("""
            r b g
            y bs y
            """, goals: "ball 2", more: "drops: p 1");
        game.Hit(1, 0);
        game.Settle();
        Assert.Equal((2, 2), (game.Board.CountPiecesOfType(EItemType.ball, includeMoving: true), game.Goal(0).required));
    }

    [Fact]
    public void A_pump_throws_balloons_only_while_goals_need_them()
    {
        Level("""
            l< r b g
            g b y b
            """, goals: "balloon 2", more: "drops: p 1");
        for (var hit = 0; hit < 3; hit++)
        {
            game.Hit(0, 1);
            game.Step(30);
        }
        game.Settle();
        Assert.Equal(2, game.Board.CountPiecesOfType(EItemType.balloon, includeMoving: true));
    }

    [Theory]
    [InlineData("bx y b y", "box 1", 1)]
    [InlineData("sh2 sh2 sh2 y", "shelf 3", 3)]              // the last of the three rockets completes the goal
    public void Rockets_launched_by_the_last_move_can_still_win_the_level(string targets, string goals, int count)
    {
        Level($"""
            {targets}
            cw cw cw cw
            r r rb1 b
            """, moves: 1, goals: goals, more: "drops: p 1");
        game.Tap(0, 0);
        game.Step(27);
        Assert.Equal((0, 1), (RocketBoxWindow.Instance!.InFlight, game.Cell(2, 0).lockA));
        game.Step(2);
        Assert.Equal((3, 0), (RocketBoxWindow.Instance!.InFlight, game.Cell(2, 0).lockA));
        game.Settle();

        Assert.Equal((count, true), (game.Goal(0).collected, game.Status.goalsReached));
        Assert.DoesNotContain("MovesUseOutWindow", Windows);
    }

    /// <summary>Each ball or balloon replaces a red cube when it lands.</summary>
    [Theory]
    [InlineData("bs", "cube red 2", true)]
    [InlineData("l>", "cube red 1, balloon 1", false)]
    public void The_level_does_not_end_while_a_ball_or_balloon_flies(string launcher, string goals, bool wins)
    {
        Level($"""
            r r r r r r
            b b {launcher} r r r
            """, moves: 1, goals: goals, more: "drops: r 1");
        game.Tap(0, 0);
        game.StepUntil(() => game.Status.endWindowShown);
        Assert.Equal((game.Goal(0).required, wins), (game.Goal(0).collected, game.Status.goalsReached));
    }

    /// <summary>The hammer can hit a launcher while the items of the last move are still flying to their goals.</summary>
    [Theory]
    [InlineData("c>", "bubble 9")]
    [InlineData("l>", "balloon 9")]
    public void A_launcher_that_is_hit_after_the_last_move_shoots_before_the_level_ends(string launcher, string goals)
    {
        Level($"""
            b r g b r y
            {launcher} y y g g p
            g b r r b b
            """, moves: 1, goals: goals);
        game.Status.movesUsed = 1;
        game.Hit(0, 1);
        game.StepUntil(() => game.Status.endWindowShown);
        Assert.Equal(1, Bubbles + game.Board.CountPiecesOfType(EItemType.balloon, includeMoving: true));
    }

    [Fact]
    public void Each_rocket_of_a_box_takes_its_own_target()
    {
        Level("""
            bx2 y bx2 y bx2
            cw  cw cw cw cw
            b   g rb1 b  g
            """, goals: "box 3", more: "drops: p 1");
        game.Hit(2, 0);
        game.Settle();
        Assert.Equal([1, 1, 1], new[] { 0, 2, 4 }.Select(column => game.Piece(column, 2)!.layers));
    }

    [Fact]
    public void A_bread_machine_drops_bread_only_when_the_board_is_at_rest()
    {
        Level("""
            bm g b
            b  r r
            """, moves: 9, goals: "bread 1", more: "drops: p 1");
        game.Hit(0, 1);
        game.Hit(0, 1);
        Assert.True(game.Piece(0, 1)!.hasBread);
        game.Step();
        game.Board.SetCellsLocked([new(46, 78)], release: false);
        game.Hit(0, 1);
        game.Step(30);
        Assert.Equal((true, 0), (BreadDropWindow.Instance!.IsDroppingFrom(game.Piece(0, 1)!.index), BreadDropWindow.Instance.InFlight));

        game.Board.SetCellsLocked([new(46, 78)], release: true);
        game.Step();
        Assert.Equal(
            (1, 1),
            (BreadDropWindow.Instance.InFlight, Enumerable.Range(0, 6).Sum(place => game.Cell(place % 3, place / 3).lockA)));
        game.Status.movesUsed = game.Status.movesLimit;
        game.Step(59);
        Assert.Equal((1, false), (BreadDropWindow.Instance.InFlight, game.Status.endWindowShown));
        game.Step();
        Assert.Equal((0, 1), (BreadDropWindow.Instance.InFlight, game.Board.CountPiecesOfType(EItemType.bread, includeMoving: true)));
    }

    [Fact]
    public void Bread_waits_until_two_colour_balls_have_cleared_the_board()
    {
        Level("""
            bm  g   b g b g b g b
            cbr cbb g b g b g b b
            """, goals: "bread 9");
        var machine = game.Piece(0, 1)!;
        machine.hasBread = true;
        game.Tap(0, 0);
        game.Step(145);                                      // the rings have passed the machine, but not the cubes on the right
        Assert.Equal((true, 0), (BreadDropWindow.Instance!.IsDroppingFrom(machine.index), BreadDropWindow.Instance.InFlight));
        Assert.NotNull(game.Piece(8, 0));

        game.Settle();
        Assert.Equal(
            (false, 1),
            (BreadDropWindow.Instance.IsDroppingFrom(machine.index), game.Board.CountPiecesOfType(EItemType.bread, includeMoving: true)));
    }

    [Fact]
    public void A_charged_big_rocket_fires_when_its_last_power_has_arrived()
    {
        Level("""
            bx3   b b y
            cw3   r r r
            _     g g b
            br^r3 g y b
            """, moves: 1, goals: "box 1", more: "drops: p 1");
        game.Tap(1, 2);
        game.Step(20);
        Assert.True(BigRocketPowerCollectWindow.Instance!.InFlight > 0);
        Assert.Equal(EItemType.big_rocket, game.Piece(0, 1)?.type);
        game.Settle();

        // the rocket removes all three layers at once, and the level has waited for that
        Assert.Equal((1, true), (game.Goal(0).collected, game.Status.goalsReached));
        Assert.NotEqual(EItemType.big_rocket, game.Piece(0, 0)?.type);
    }

    [Fact]
    public void Power_launched_together_arrives_one_after_another()
    {
        Level("""
            r r r
            _ g b
            br^r9 b g
            """, more: "drops: p 1");
        game.Tap(1, 2);
        var rocket = game.Piece(0, 0)!;
        var steps = new int[4];
        for (var step = 1; rocket.power < 3 && step < 300; step++)
        {
            game.Step();
            if (steps[rocket.power] == 0) steps[rocket.power] = step;
        }
        Assert.InRange(steps[2] - steps[1], 6, 20);          // a tenth of a second, plus the longer flight
        Assert.InRange(steps[3] - steps[2], 6, 20);
    }

    [Fact]
    public void Loading_a_level_removes_flying_and_waiting_items()
    {
        Level("""
            bm bs c> b
            r  g  y  b
            """, goals: "bubble 9, ball 9", more: "drops: p 1");
        game.Hit(0, 1);
        game.Step();
        game.Hit(0, 1);
        game.Hit(1, 1);
        game.Hit(2, 1);
        game.Step(20);
        game.Level("r r b g");
        game.Settle();

        Assert.Equal("r r b g", game.BoardText);
        Assert.All(game.Screen.All<BoardOverlay>(), overlay => Assert.Equal(0, overlay.InFlight));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_goal_does_not_require_bubbles_that_found_no_free_cell(bool isTakenMeanwhile)
    {
        game.Level("(r) (b) bc", goals: "bubble 7");
        GamePlay.OpenOverlayLayers();
        game.Hit(2, 0);
        game.Step(60);                                       // one bubble flies to the last free cell
        if (isTakenMeanwhile) game.Cell(2, 0).bubble = 1;
        game.Settle();
        Assert.Equal((isTakenMeanwhile ? 2 : 3, 1), (game.Goal(0).required, game.Cell(2, 0).bubble));
    }
}

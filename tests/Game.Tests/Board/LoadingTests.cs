namespace Cubegrove.Game.Tests.Board;

public sealed class LoadingTests : BoardTests
{
    [Fact]
    public void Loading_a_level_resets_the_state_of_the_last_one()
    {
        game.Level("bo bo r r\nb g y b", more: "drops: y 1");
        game.Tap(0, 1);
        game.Tap(2, 1);
        game.Step(3);
        game.Level("r r b\ng y b");
        Assert.Equal((0, 0, false, 0), (game.Status.busyCount, game.Status.movingPieces, game.Status.inputLocked, game.Status.score));
        game.Step(200);

        Assert.Equal((0, 0, false), (game.Status.busyCount, game.Status.movingPieces, game.Status.inputLocked));
        Assert.Equal("r r b\ng y b", game.BoardText);
        Assert.Equal(6, game.Board.mContent.Children.Length);
    }

    /// <summary>The online policy gives this player five more moves in levels where moves may be added.</summary>
    [Theory]
    [InlineData(30, LevelKind.normal, 30)]
    [InlineData(31, LevelKind.normal, 36)]
    [InlineData(31, LevelKind.gold_level, 31)]
    [InlineData(31, LevelKind.time_limited_level, 2_147_473_647)]
    public void The_move_limit_is_that_of_the_level_plus_the_bonus_of_the_player(int moves, LevelKind kind, int limit)
    {
        OnlineConfigStore.Instance.Register(ConfigTableId.user_level_policy, """
            {"begin_lv": 1, "end_lv": 1, "policy": [{
                "last_moves": 9, "enable": true, "begin_lv": 1, "end_lv": 9, "add_step": [{"lev_num": "1", "step_num": 5}]
            }]}
            """);
        UserLevelPolicyManager.Instance.LoadPolicy();
        ProgressManager.Instance.levels[0].movesLeftRecord = 3;

        game.Level("r r", moves: moves, kind: kind);
        Assert.Equal((limit, limit), (game.Status.movesLimit, game.Status.movesAtStart));
    }

    [Theory]
    [InlineData(8, 9, 720, 1280, 6.4f, 1)]
    [InlineData(8, 9, 1080, 2400, 5.688889f, 1)]
    [InlineData(8, 8, 720, 1280, 5.688889f, 1.125f)]
    [InlineData(9, 9, 1080, 2400, 6.4f, 1)]
    public void All_columns_of_a_board_fit_onto_the_screen(int columns, int rows, int width, int height, float size, float itemScale)
    {
        game.Screen.Resize(width, height);
        game.Level(string.Join('\n', Enumerable.Repeat(string.Join(' ', Enumerable.Repeat("*", columns)), rows)));

        Assert.Equal((size, itemScale), (game.Board.mGameCamera.Size, game.Status.itemScale));
        var left = game.Board.cellObjects[0].OnStage.X;
        var right = game.Board.cellObjects[^1].OnStage.X + GamePlay.Scale_X * game.Board.StageUnitsPerUnit;
        Assert.InRange(left, 0, 60);
        Assert.InRange(right, 660, 720);
    }

    /// <summary>A damaged level file that passes the check must not break the board.</summary>
    [Fact]
    public void A_damaged_level_file_is_refused_or_playable()
    {
        game.Level("r r");
        var whole = LevelFile.Write(LevelText.Parse("""
            moves: 20
            goals: cube red 9, jelly 1
            drops: r 9, b 9, y 9
            curtains: 2x1 at 0 0, cube red 3
            above:
            r b ng y
            board:
            r   r         _  _
            b   b@in1     so _
            je3 [g]@out1  y  i<1
            r   b         y  y
            """));
        var dice = new Dice(1);
        for (var i = 0; i < 1000; i++)
        {
            var damaged = whole.ToArray();
            for (var hits = 1 + dice.Below(3); hits > 0; hits--)
                damaged[dice.Below(damaged.Length)] = (byte)(LevelFile.Shift + dice.Below(dice.Below(2) == 0 ? 100 : 256));
            try
            {
                var level = LevelFile.Read(damaged);
                LevelCheck.EnsurePlayable(level);
                game.Board.BuildLevel(level);
            }
            catch (LevelException) { continue; }
            game.Step();
            for (var tap = 0; tap < 4; tap++) game.Tap(dice.Below(4), dice.Below(4));
            game.Step(40);
            foreach (var window in Windows.ToArray()) PanelHelper.HidePanel(window);
        }
    }

    [Fact]
    public void Loading_a_missing_level_file_fails_and_is_logged()
    {
        game.Level("r r");
        Assert.False(game.Board.LoadLevelFile("no such level"));
        game.Step(10);

        Assert.Equal(GameRunState.none, game.Status.runState);
        Assert.Contains(game.Lines, line => line.Contains("no such level"));
    }
}

namespace Cubegrove.Game.Tests.LevelFlow;

public sealed class EndRocketTests : FlowTests
{
    int finished;

    int MovesLeft => game.Status.movesLimit - game.Status.movesUsed;
    int Rockets => game.Board.CountPiecesOfType(EItemType.rocket, includeMoving: true);

    void Win(int used)
    {
        StartLevel(30, "bx r b bx\nbx g y bx", moves: 20);
        game.Status.movesUsed = used;
        PanelHelper.ShowPanel<EndRocketWindow>(window => window.SetOnClosed(() => finished++));
    }

    [Fact]
    public void Remaining_moves_become_rockets_that_then_fire()
    {
        Win(used: 13);
        var (shown, now) = (new List<(int Left, int Rockets)>(), 0f);
        foreach (var time in (float[])[1.9f, 2.1f, 2.3f, 2.5f, 2.7f, 3.1f, 3.3f, 3.5f, 3.7f, 4.2f])
        {
            Wait(time - now);
            now = time;
            shown.Add((MovesLeft, Rockets));
        }

        Assert.Equal([(7, 0), (6, 0), (5, 0), (4, 0), (3, 0), (3, 1), (3, 2), (3, 3), (3, 4), (3, 4)], shown);
        Assert.Equal(0, finished);
        Wait(.2f);
        Assert.True(Rockets < 4);                            // the first rocket has fired
        Wait(10);
        Assert.Equal((1, 0), (finished, Rockets));
    }

    [Fact]
    public void Without_remaining_moves_the_special_pieces_fire_one_after_another()
    {
        StartLevel(30, "ro- r b\nro- b r\nro- r b");
        game.Status.movesUsed = 20;
        PanelHelper.ShowPanel<EndRocketWindow>(window => window.SetOnClosed(() => finished++));
        var fired = new List<float>();
        for (var step = 1; finished == 0; step++)
        {
            game.Step();
            if (3 - Rockets > fired.Count) fired.Add(step / 60f);
        }

        Assert.Equal(3, fired.Count);
        Assert.InRange(fired[0], 2, 2.1f);
        Assert.All(fired.Zip(fired.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, .349f, 1));
    }

    [Fact]
    public void Skipping_the_final_rockets_gives_their_full_score()
    {
        Win(used: 13);
        Wait(3.15f);                                         // one rocket has landed, three fly, three moves are left
        var score = game.Status.score;
        game.Tap(game.Screen);

        Assert.Equal((score + 100 + 300 + 300, 1), (game.Status.score, finished));
        Wait(2);
        Assert.Equal(1, Rockets);
    }
}

namespace Cubegrove.Game.Tests.Events;

public sealed class SpaceMissionTests : IDisposable
{
    readonly MapGame game = new(level: 30);

    public void Dispose() => game.Dispose();

    static SpaceMissionManager Mission => SpaceMissionManager.Instance;

    static readonly Period Weekend = new(new(2023, 9, 8, 8, 0, 0), new(2023, 9, 11, 8, 0, 0));

    /// <summary>
    /// Puts the player into a group with these numbers of wins, as an answer of the server does. The first one is the player's.
    /// </summary>
    static void ReceiveRanking(params int[] wins) =>
        Rivals.Join(Mission, wins, own: 0, static (player, count) => player.SpaceMissionCnt = count);

    [Fact]
    public void Only_consecutive_wins_count_until_the_rocket_has_landed()
    {
        Mission.Begin(Weekend);
        ReceiveRanking(0, 0);
        Win(2);
        Assert.Equal("+2", Assert.Single(new LossWarnings().Progress).Count);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal(0, Mission.Progress);

        Win(4);
        Assert.Empty(new LossWarnings().Progress);
        PlayerDataManager.Instance.LoseLevel();
        Assert.Equal(3, Mission.Progress);

        static void Win(int times)
        {
            for (var i = 0; i < times; i++)
                if (((ITokenReceiver)Mission).IsOpen) Mission.AddTokens(1);
        }
    }

    [Fact]
    public void Claiming_a_prize_leads_to_the_next_stage_and_a_new_weekend_starts_at_the_first()
    {
        foreach (var (stage, target, goods) in ((int, int, RewardBundle)[])[
            (0, 3, Goods.Of(lifeMinutes: 15, rocketMinutes: 15, hammers: 1, ferrisWheels: 1)),
            (1, 5, Goods.Of(lifeMinutes: 30, rocketMinutes: 30, bombMinutes: 30, colourBallMinutes: 30, hammers: 1, crossRockets: 1)),
            (2, 7, Goods.Of(lifeMinutes: 30, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, crossRockets: 1, ferrisWheels: 1)),
            (2, 7, Goods.Of(lifeMinutes: 30, rockets: 1, bombs: 1, colourBalls: 1, hammers: 1, crossRockets: 1, ferrisWheels: 1))])
        {
            Mission.Begin(Weekend);
            Assert.Equal((stage, target), (Mission.Stage, Mission.Target));
            ReceiveRanking(9, target - 1);
            Assert.Equal(goods, Mission.ClaimPrize());
            Assert.True(Mission.CheckExpire());
        }
        Mission.Begin(new(Weekend.Start.AddDays(14), Weekend.End.AddDays(14)));
        Assert.Equal(0, Mission.Stage);
    }

    [Fact]
    public void Only_the_first_player_wins_and_the_others_can_start_again()
    {
        Mission.Begin(Weekend);
        ReceiveRanking(3, 0);
        Mission.ClaimPrize();
        Mission.Begin(Weekend);
        ReceiveRanking(4, 5);
        ReceiveRanking(5, 5);
        Assert.Equal((1, FlightState.Lost, false), (Mission.OwnPlace, Mission.State, Mission.CanClaimPrize));
        Mission.MarkEndShown();
        Assert.True(Mission.CheckExpire());
        Mission.Begin(Weekend);
        Assert.Equal(1, Mission.Stage);                      // the second one again
    }

    [Fact]
    public void The_rocket_returns_to_the_start_after_a_lost_level()
    {
        Rivals.Begin(Mission, hoursLeft: 20);
        ReceiveRanking(2, 0);
        var rocket = game.Game.Open<SpaceMissionWindow>(steps: 0).Visible<SpaceMissionElement>().First().All<SeatedCharacter>().Single();
        game.Game.Step(180);
        var high = rocket.OnStage.Y;
        ReceiveRanking(0, 0);
        game.Game.Step(180);
        Assert.True(rocket.OnStage.Y > high + 100);
    }
}

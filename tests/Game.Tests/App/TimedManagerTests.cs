namespace Cubegrove.Game.Tests.App;

public sealed class TimedManagerTests
{
    sealed class Fair() : TimedManager("fair is valid", "fair end")
    {
        public bool PrizeWaits;
        protected override bool HoldsOn => PrizeWaits;
        public void Open() => StartUntil(new(2023, 9, 10, 12, 0, 10));
    }

    [Fact]
    public void An_event_runs_until_its_end_is_noticed_and_no_prize_waits()
    {
        using var game = TestGame.Start(now: "2023-09-10 12:00");
        var fair = new Fair();
        Assert.Equal((false, -1), (fair.IsValid, fair.GetRemainingSeconds()));

        fair.Open();
        game.Step(90);
        Assert.Equal((true, 8), (new Fair().IsValid, fair.GetRemainingSeconds()));
        Assert.False(fair.CheckExpire());

        game.Step(9 * 60);
        fair.PrizeWaits = true;
        Assert.Equal((false, -1), (fair.CheckExpire(), fair.GetRemainingSeconds()));
        fair.PrizeWaits = false;
        Assert.Equal((true, false), (fair.CheckExpire(), fair.IsValid));
    }
}

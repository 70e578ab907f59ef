using System.Globalization;
namespace Cubegrove.Game.Tests.Events;

public sealed class EventManagerTests
{
    sealed class Fair() : EventManager("fair is valid", "fair end")
    {
        public bool PrizeWaits;
        public override bool CanClaimPrize => PrizeWaits;
        public int Resets;

        protected override int FirstLevel => EventGate.UnlockLevel;
        protected override Period? FindPeriod() => Now.Second < 10 ? new(Now, Now.AddSeconds(10 - Now.Second)) : null;
        protected override void Reset() => Resets++;
    }

    [Fact]
    public void An_event_ends_at_the_first_check_after_its_period_without_an_unclaimed_prize()
    {
        using var game = TestGame.Start(now: "2023-09-10 12:00");
        var fair = new Fair();
        ProgressManager.Instance.UpdateLevelStars(9, 3);
        fair.TryStart();
        Assert.False(fair.IsValid);                          // the event isn't released yet
        EventGate.Open();
        fair.TryStart();
        game.Step(90);
        fair.TryStart();
        Assert.Equal((true, 8, 1), (new Fair().IsValid, fair.GetRemainingSeconds(), fair.Resets));
        Assert.False(fair.CheckExpire());

        game.Step(9 * 60);
        fair.PrizeWaits = true;
        Assert.Equal((false, -1), (fair.CheckExpire(), fair.GetRemainingSeconds()));
        fair.PrizeWaits = false;
        Assert.Equal((true, false), (fair.CheckExpire(), fair.IsValid));
        fair.TryStart();
        Assert.False(fair.IsValid);
    }

    [Theory]
    [InlineData("2026-05-04 08:00:01")]
    [InlineData("2026-05-11 07:59:59")]
    public void A_period_from_Monday_to_Monday_lasts_a_week(string now) => Assert.Equal(
        new Period(new(2026, 5, 4, 8, 0, 0), new(2026, 5, 11, 8, 0, 0)),
        Period.Weekly(DateTime.Parse(now, CultureInfo.InvariantCulture), minMinutes: 0, DayOfWeek.Monday, DayOfWeek.Monday));

    [Theory]
    [InlineData("zvq_KeyGetPrizeCount_FatherDayCopyManager")]
    [InlineData("zvq_KeyGetPrizeCount_MotherDayPushLvManager")]
    [InlineData("zvq_KeyGetPersonalPrizeCount_CollectActivityManager")]
    [InlineData("zvq_KeyProgress_ThanksgivingSeriesManager")]
    [InlineData("zvq_KeyHasGetPrizeCount_EveryDayActivityManager")]
    [InlineData("zvq_KeyHasGetPrizeCount_HallowCollectManager")]
    [InlineData("_KeyGetPrizeCount_WinningStreakDataManager")]
    public void A_damaged_saved_count_does_not_break_an_event(string key)
    {
        using var map = new MapGame(level: 60);
        EventGate.Open();
        var manager = Managers.All<EventManager>().Single(manager => key.EndsWith($"_{manager.GetType().Name}"));
        manager.BeginNow(days: 1);
        map.Game.Running.Store.Set(key, -7);
        map.Visit();
        MapGame.Win(1);
        Assert.False(manager.CanClaimPrize);
        map.Game.Step();
    }

    [Fact]
    public void An_event_starts_normally_after_the_clock_was_ahead()
    {
        using var game = TestGame.Start(now: "2023-09-10 12:00");
        EventGate.Open();
        ProgressManager.Instance.UpdateLevelStars(9, 3);
        var fair = new Fair();
        game.MoveClock(TimeSpan.FromDays(90));
        fair.TryStart();
        game.MoveClock(TimeSpan.FromDays(-90));
        fair.Renew();
        Assert.InRange(fair.GetRemainingSeconds(), 1, 10);
    }
}

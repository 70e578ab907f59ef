using System.Runtime.CompilerServices;
namespace Cubegrove.Game.Tests.Rewards;

public sealed class FreeRewardTests : FlowTests
{
    public FreeRewardTests()
    {
        game.Screen.Add(new PanelHelper());
        Progress.UpdateLevelStars(14, 3);
        Manager.ResetDaily();
    }

    static FreeRewardManager Manager => FreeRewardManager.Instance;
    static IHomeEntrySource Entry => Manager;

    /// <summary>Ends the waiting time at once.</summary>
    void EndWaitingTime() => game.Running.Store.Set("zvq_KeyLockEndTime_FreeRewardManager", Clock.Now);

    [Fact]
    public void Three_videos_a_day_give_growing_rewards_with_a_waiting_time_after_each()
    {
        Assert.True(Manager.ShouldAutoPopup());
        var closed = 0;
        foreach (var (coins, hammers, waitSeconds) in ((int, int, int)[])[(100, 2, 60), (140, 3, 300), (190, 5, 1440)])
        {
            var window = Open<FreeRewardWindow>();
            window.SetOnClosed(() => closed++);
            Wait(.5f);
            Tap(window, "Free");
            WatchVideo();
            Assert.Equal((coins, hammers), (inventory.gold.Value, inventory.hammerNum.Value));
            Assert.Equal(waitSeconds, Manager.GetSecondsUntilUnlock(), 1.0);
            PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
            Wait(.5f);

            window = Open<FreeRewardWindow>();
            Wait(.5f);
            Assert.DoesNotContain("Free", Texts(window));
            window.Active = false;
            EndWaitingTime();
        }
        Assert.Equal(3, closed);
        Assert.Null(Entry.Sign);
        Assert.Equal(new(), Manager.GrantRound());

        game.Running.Store.Set("zvq_KeyEndTime_FreeRewardManager", Clock.Now);           // as if midnight had passed
        Manager.ResetDaily();
        Assert.Equal((0, -1), (Manager.Progress, Manager.GetSecondsUntilUnlock()));
    }

    [Fact]
    public void A_waiting_time_from_a_clock_that_was_ahead_is_ignored()
    {
        game.MoveClock(TimeSpan.FromDays(60));
        Manager.ResetDaily();
        Manager.GrantRound();
        game.MoveClock(TimeSpan.FromDays(-60));
        Manager.ResetDaily();
        Assert.Equal((0, -1), (Manager.Progress, Manager.GetSecondsUntilUnlock()));

        Manager.GrantRound();
        game.SetTimeZone(hours: -5);
        Assert.Equal((1, -1), (Manager.Progress, Manager.GetSecondsUntilUnlock()));
    }

    [Fact]
    public void A_damaged_count_of_rewards_is_read_as_none()
    {
        game.Running.Store.Set("zvq_KeyProgress_FreeRewardManager", -7);
        game.Running.Store.Set("zvq_KeyLockEndTime_FreeRewardManager", Clock.Now.AddMinutes(1));
        Assert.Equal(-1, Entry.Sign!.SecondsLeft);
        Assert.Equal(Goods.Of(hammers: 1), Manager.GrantRound());
    }

    [Fact]
    public void The_first_reward_starts_its_video_directly_from_the_home_screen()
    {
        PanelHelper.ShowPanel<MainGroupWindow>();
        Wait(.5f);
        Entry.OnTapped();
        game.Device.Ads.Sheet.Skip();                         // without a reward
        game.Step(3);
        Assert.Equal(0, Manager.Progress);

        Wait(5);
        Entry.OnTapped();
        WatchVideo();
        Assert.Equal((1, 2), (Manager.Progress, inventory.hammerNum.Value));
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>() is { Active: true });
        Assert.False(Manager.ShouldAutoPopup());             // the player knows the offer already
        Assert.Equal(60, (double)Entry.Sign!.SecondsLeft!, 1.0);

        game.MoveClock(TimeSpan.FromHours(13));              // the reset at midnight waits until the reward window is closed
        Wait(.1f);
        Assert.Equal(1, Manager.Progress);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        Wait(.1f);
        Assert.Equal((true, 0), (Entry.Sign!.HasAlert, Manager.Progress));
    }

    [Fact]
    public void A_video_brings_one_reward_after_another_one_was_skipped_on_the_home_screen()
    {
        PanelHelper.ShowPanel<MainGroupWindow>();
        Wait(.5f);
        Entry.OnTapped();
        game.Device.Ads.Sheet.Skip();
        Wait(5);
        var window = Open<FreeRewardWindow>();               // opens by itself if a new day begins
        Wait(.5f);
        Tap(window, "Free");
        WatchVideo();
        Assert.Equal(1, Manager.Progress);
    }

    /// <summary>The scene of the home screen takes several megabytes.</summary>
    [Fact]
    public void The_home_screen_does_not_stay_in_memory_after_a_video()
    {
        var home = WatchAtHome();
        game.Screen.Clear();
        game.Step(2);
        GC.Collect();

        Assert.False(home.IsAlive);
    }

    /// <summary>A method of its own, because its variables would otherwise keep the home screen in memory.</summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference WatchAtHome()
    {
        PanelHelper.ShowPanel<MainGroupWindow>();
        Wait(.5f);
        Entry.OnTapped();
        WatchVideo();
        return new(MainGroupWindow.Instance);
    }

    [Fact]
    public void The_enter_key_does_not_start_a_video()
    {
        Manager.GrantRound();
        EndWaitingTime();
        var window = Open<FreeRewardWindow>();
        Wait(.5f);
        Assert.Contains("Free", Texts(window));
        game.Screen.Keys.Up(Key.Enter);
        Wait(.5f);
        Assert.Null(game.Device.Sheet);
    }
}

namespace Cubegrove.Game.Tests.Rewards;

public sealed class TurnTableTests : FlowTests
{
    static TurnTableManager Manager => TurnTableManager.Instance;

    public TurnTableTests()
    {
        Progress.UpdateLevelStars(29, 3);
        game.Screen.Add(new PanelHelper());
    }

    /// <summary>Spins twice, because the second spin starts from a turned wheel.</summary>
    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void The_wheel_stops_at_the_drawn_prize_at_any_frame_rate(int rate)
    {
        var window = Open<TurnTableWindow>();
        var wheel = window.Visible<Wheel>().Single();
        for (var times = 1; times <= 2; times++)
        {
            Dice.Game.Load(0);
            Tap(window, "Spin");
            Assert.Equal((100 + times * 450, $"{50 + (times - 1) * 450}"), (inventory.gold, window.Visible<Pill>().Single().Caption.Value));

            for (var steps = 0; PanelHelper.GetPanel<MultiItemGetWindow>() is not { Active: true } && steps < 12 * rate; steps++)
                game.Running.Step(1d / rate);
            Assert.Equal(0, MathF.IEEERemainder(wheel.Turned + 67.5f, 360), .001f);
            Assert.Contains("×500", Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!));
            PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
            Wait(1);
        }
    }

    [Fact]
    public void The_chance_of_each_prize_follows_its_weight()
    {
        int[] drawn = new int[8];
        for (var roll = 0; roll < 100; roll++)
        {
            Dice.Game.Load((roll + .5) / 100);
            drawn[Manager.DrawForVideo().Place]++;
        }
        Assert.Equal([1, 16, 16, 16, 12, 16, 20, 3], drawn);
    }

    [Fact]
    public void Without_enough_coins_for_a_spin_the_shop_opens()
    {
        inventory.SetGold(50);
        var window = Open<TurnTableWindow>();
        Dice.Game.Load(.6);                                  // draws a cross rocket
        Tap(window, "Spin");
        Assert.Equal((0, 2), (inventory.gold, inventory.crossRocketNum));
        window.OnEscape();
        Wait(9);
        Assert.True(window.Active);

        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        inventory.SetGold(49);
        Wait(1);
        Tap(window, "Spin");
        Assert.Equal((49, 2, true), (inventory.gold, inventory.crossRocketNum, PanelHelper.GetPanel<ShopWindow>()!.Active));
    }

    [Fact]
    public void After_three_free_spins_for_videos_the_next_one_has_to_wait()
    {
        var window = Open<TurnTableWindow>();
        for (var videos = 1; videos <= 3; videos++)
        {
            Assert.Equal(0, Manager.GetCooldownSeconds());
            Tap(window, "FreeSpin");
            WatchVideo();
            Wait(9);
            PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
            Wait(1);
        }
        Assert.InRange(Manager.GetCooldownSeconds(), 1785, 1792);
        Assert.DoesNotContain("Free spin", Texts(window));
        Assert.Contains(Texts(window), static text => text.StartsWith("29:5"));

        game.SetTimeZone(hours: -5);
        Assert.Equal(0, Manager.GetCooldownSeconds());
    }

    [Fact]
    public void The_wheel_appears_on_the_home_screen_from_its_level_on()
    {
        HomeSign? Sign() => ((IHomeEntrySource)Manager).Sign;
        Assert.Equal((0, "Spin", true), (Sign()!.SecondsLeft, Sign()!.EndedText, Sign()!.HasAlert));

        foreach (var level in Progress.levels) level.stars = level.index < 11 ? 3 : 0;
        Progress.UpdateCurrentLevel();
        Assert.Null(Sign());
    }
}

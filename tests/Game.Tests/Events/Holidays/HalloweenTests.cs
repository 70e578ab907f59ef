namespace Cubegrove.Game.Tests.Events;

public sealed class HalloweenTests : FlowTests
{
    static HallowCollectManager Halloween => HallowCollectManager.Instance;

    public HalloweenTests()
    {
        EventGate.Open();
        game.Screen.Add(new PanelHelper());
    }

    void VisitMap(string time)
    {
        game.SetClock(time);
        MapUpkeep.Run(MapUpkeep.Table);
    }

    static int ClaimAll()
    {
        var claims = 0;
        while (Halloween.ClaimPrize().gold > 0) claims++;
        return claims;
    }

    [Theory]
    [InlineData("2022-10-30 00:00:00", false)]
    [InlineData("2022-10-30 00:00:01", true)]
    [InlineData("2022-11-02 23:59:58", true)]
    [InlineData("2022-11-02 23:59:59", false)]
    public void Halloween_runs_for_four_days(string time, bool runs)
    {
        VisitMap(time);
        Assert.Equal(runs, Halloween.IsValid);
    }

    [Theory]
    [InlineData(99, 2, 10, 30, 60, 100)]
    [InlineData(100, 3, 10, 20, 30, 50)]
    public void A_player_from_level_100_on_needs_fewer_sweets(int level, int claims, params int[] targets)
    {
        Progress.UpdateLevelStars(level - 1, 3);
        MapGame.Win(40);                                     // won before the event, so these don't count
        VisitMap("2022-10-31 12:00");
        Assert.Equal((0, 0), (Halloween.Progress, ClaimAll()));

        MapGame.Win(35);
        Assert.Equal(targets, Halloween.StageTargets);
        Assert.Equal(claims, ClaimAll());
    }

    [Fact]
    public void Claiming_the_last_prize_ends_the_event_until_next_year()
    {
        VisitMap("2022-10-31 12:00");
        MapGame.Win(100);
        Assert.Equal((4, false), (ClaimAll(), Halloween.IsValid));
        Assert.Equal((100 + 1800, 4, 2), (inventory.gold.Value, inventory.randomPosRocket.Value, inventory.hammerNum.Value));

        VisitMap("2022-10-31 13:00");
        Assert.False(Halloween.IsValid);
        VisitMap("2023-10-31 12:00");
        Assert.Equal((true, 0), (Halloween.IsValid, Halloween.Progress));
    }

    /// <summary>A player who returns in January still gets the prize, and the event starts again in autumn.</summary>
    [Fact]
    public void An_unclaimed_prize_is_kept_beyond_the_end_of_the_year()
    {
        VisitMap("2022-10-31 12:00");
        MapGame.Win(12);
        VisitMap("2023-01-05 12:00");
        Assert.Equal((true, -1), (Halloween.IsValid, Halloween.GetRemainingSeconds()));
        Assert.Equal((1, false), (ClaimAll(), Halloween.IsValid));

        VisitMap("2023-10-31 12:00");
        Assert.True(Halloween.IsValid);
    }

    [Fact]
    public void A_double_tap_claims_only_one_prize()
    {
        VisitMap("2022-10-31 12:00");
        MapGame.Win(30);
        var (window, gold) = (Open<HallowCollectWindow>(), inventory.gold.Value);
        Wait(1);
        Assert.Contains("30/100", Texts(window));
        var claim = window.Visible<TextButton>().Single();
        game.Tap(claim);
        game.Tap(claim);
        Wait(1);
        Assert.Equal((gold + 100, 1, false), (inventory.gold.Value, Halloween.HasGetPrizeCount, window.Active));

        PanelHelper.HidePanel<MultiItemGetWindow>();
        Assert.Contains("×200", Texts(Open<HallowCollectWindow>()));
    }
}

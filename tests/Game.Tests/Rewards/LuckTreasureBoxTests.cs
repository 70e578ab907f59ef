namespace Cubegrove.Game.Tests.Rewards;

public sealed class LuckTreasureBoxTests : FlowTests
{
    static LuckTreasureBoxManager Manager => LuckTreasureBoxManager.Instance;

    public LuckTreasureBoxTests() => game.Screen.Add(new PanelHelper());

    /// <summary>
    /// Sets the random value of the next draw, from 1 to 257. The weights add up to 258, but the highest value is never drawn.
    /// </summary>
    static void SetNextOutcome(int outcome) => Dice.Game.Load((outcome - .5) / 257);

    [Theory]
    [InlineData(30, 0)]
    [InlineData(31, 1)]
    [InlineData(153, 6)]
    [InlineData(257, 11)]
    public void The_chance_of_each_prize_follows_its_weight(int outcome, int place)
    {
        SetNextOutcome(outcome);
        Assert.Equal(place, Manager.DrawForVideo().Place);
    }

    [Fact]
    public void A_draw_is_paid_before_its_animation_and_enough_lucky_points_open_the_chest()
    {
        var window = Open<LuckTreasureBoxWindow>();
        SetNextOutcome(153);
        Tap(window, "Open");
        Assert.Equal((0, 1000), (inventory.gold, Manager.LuckyValue));
        Assert.Contains("0/1,000", Texts(window));
        Assert.DoesNotContain("Claim", Texts(window));

        Wait(9);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        Wait(1);
        Assert.Contains("1,000/1,000", Texts(window));
        Tap(window, "Claim");
        Assert.Equal((1000, 0), (inventory.gold, Manager.LuckyValue));
        Wait(1);                                             // no flowers, because the collecting event isn't running
        Assert.Single(Texts(PanelHelper.GetPanel<MultiItemGetWindow>()!), static text => text == "×1,000");
        Assert.False(Manager.ClaimBigPrize());
    }
}

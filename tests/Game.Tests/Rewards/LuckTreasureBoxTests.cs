namespace Cubegrove.Game.Tests.Rewards;

public sealed class LuckTreasureBoxTests : FlowTests
{
    static LuckTreasureBoxManager Manager => LuckTreasureBoxManager.Instance;

    public LuckTreasureBoxTests() => game.Screen.Add(new PanelHelper());

    /// <summary>Outcomes count from 1 to 257.</summary>
    static void Roll(int outcome) => Dice.Game.Load((outcome - .5) / 257);

    [Theory]
    [InlineData(30, 0)]
    [InlineData(31, 1)]
    [InlineData(153, 6)]
    [InlineData(257, 11)]
    public void Each_prize_is_as_likely_as_it_weighs(int outcome, int place)
    {
        Roll(outcome);
        Assert.Equal(place, Manager.DrawForVideo().Place);
    }

    [Fact]
    public void A_draw_is_paid_and_given_before_the_light_runs_and_enough_luck_opens_the_chest()
    {
        var window = Open<LuckTreasureBoxWindow>();
        Roll(153);
        Tap(window, "Open");
        Assert.Equal((0, 1000), (inventory.gold, Manager.LuckyValue));
        Assert.Contains("0/1000", Texts(window));
        Assert.DoesNotContain("Claim", Texts(window));

        Wait(9);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.mAc_ESC!();
        Wait(1);
        Assert.Contains("1000/1000", Texts(window));
        Tap(window, "Claim");
        Assert.Equal((1000, 0), (inventory.gold, Manager.LuckyValue));
        Assert.False(Manager.ClaimBigPrize());
    }
}

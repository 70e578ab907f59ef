namespace Cubegrove.Game.Tests.Rewards;

/// <summary>Gift windows that nothing in the game opens yet.</summary>
public sealed class GiftTests : FlowTests
{
    int closed;

    public GiftTests() => game.Screen.Add(new PanelHelper());

    void CloseRewards(params string[] counts)
    {
        Wait(1);
        var rewards = PanelHelper.GetPanel<MultiItemGetWindow>()!;
        Assert.Subset(Texts(rewards).ToHashSet(), counts.ToHashSet());
        Assert.Equal(0, closed);
        rewards.OnEscape();
        game.Step();
        Assert.Equal(1, closed);
        closed = 0;
    }

    [Fact]
    public void A_video_opens_a_gift_box_with_coins()
    {
        for (var times = 1; times <= 2; times++)
        {
            var box = Open<GiftBox_Lv_Window>();
            box.SetOnClosed(() => closed++);
            Wait(.5f);
            Tap(box, "Open");
            WatchVideo();
            Assert.Equal((100 + 20 * times, times), (inventory.gold.Value, GiftBoxLvManager.Instance.Count));
            CloseRewards("×20");
        }
        Open<GiftBoxInGameToCoinWindow>();
        Wait(.5f);
        Tap(PanelHelper.GetPanel<GiftBoxInGameToCoinWindow>()!, "Open");
        WatchVideo();
        Assert.Equal((160, 2), (inventory.gold.Value, GiftBoxLvManager.Instance.Count));
    }

    [Fact]
    public void Following_the_page_gives_boosters_and_lives_once()
    {
        var window = Open<FaceBookPrizeWindow>();
        window.SetOnClosed(() => closed++);
        game.Device.Send("FaceBookPrize_CallBack");          // ignored before the player has tapped the button
        game.Step(2);
        Assert.Equal(1, inventory.randomPosBall);

        Wait(.5f);
        Tap(window, "Follow");
        game.Step(2);
        game.Device.Send("FaceBookPrize_CallBack");
        game.Step(2);
        Assert.Equal((3, 3, 3), (inventory.randomPosRocket.Value, inventory.randomPosBomb.Value, inventory.randomPosBall.Value));
        Assert.Equal(120, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        CloseRewards("×2", "2H");
        Assert.Equal(new(), FaceBookPrizeManager.Instance.ClaimPrize());
    }
}

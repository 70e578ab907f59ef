namespace Cubegrove.Game.Tests.Shop;

public sealed class OrderTests
{
    [Fact]
    public void An_order_can_be_claimed_only_once_even_after_a_restart()
    {
        Store store = new();
        for (var start = 0; start < 2; start++)
        {
            using var game = TestGame.Start(store: store);
            OnlineConfigStore.Instance.Register(ConfigTableId.orders, """
                {"orders": [
                    {
                        "OrderID": "R-7", "GoldNum": 50, "PreProp2": 3, "PreProp2_Minute": 60, "Life_Minute": 30,
                        "HasRemoveAds": 1, "Level_Progress": 8
                    },
                    {"OrderID": "7", "GoldNum": 5}
                ]}
                """);
            Managers.Notify<IMapPreparation>(static manager => manager.PrepareForMap());
            var window = game.Open<OrderWindow>(steps: 30);
            foreach (var id in (string[])["R-77", "R-7"])
            {
                window.Visible<InputField>().Single().Value = id;
                game.Tap(window.Visible<TextButton>().Single());
                game.Step(30);                               // so that the next tap is not a double click
            }

            var inventory = PlayerDataManager.Instance.inventory;
            Assert.Equal(
                (150, 4, true, 8),
                (inventory.gold, inventory.randomPosBomb, inventory.IsAdsRemoved(), ProgressManager.Instance.currentLevelIndex));
            Assert.False(OrderInquireManager.Instance.IsOrderClaimed("7"));
            Assert.Equal((30, 5), (PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), inventory.live));
            Assert.InRange(ReturnRewardManager.Instance.GetEntryValue(PrizeKind.prop_RandomPosBomb), 59 * 60, 60 * 60);
            Assert.Equal(start == 0 ? "MultiItemGetWindow" : "OrderWindow", game.Windows.First(name => name != "SimpleInfoTipWindow"));
        }
    }
}

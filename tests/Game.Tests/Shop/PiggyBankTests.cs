namespace Cubegrove.Game.Tests.Shop;

public sealed class PiggyBankTests : IDisposable
{
    const int Level = 18;

    readonly MapGame game = new(Level);
    readonly PiggyBankManager bank = PiggyBankManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public PiggyBankTests() => game.Screen.Add(new PanelHelper());
    public void Dispose() => game.Dispose();

    static void VisitMap() => MapUpkeep.Run(MapUpkeep.Table);

    /// <summary>Starts the current stage and adds this many coins.</summary>
    void Fill(int coins)
    {
        VisitMap();
        bank.AddProgress(coins);
    }

    [Fact]
    public void The_piggy_bank_starts_at_its_level_and_loses_its_coins_after_a_week()
    {
        game.Reach(Level - 1);
        Fill(100);
        Assert.Equal((false, 0, -1), (bank.IsValid, bank.Progress, bank.GetRemainingSeconds()));

        game.Reach(Level);
        VisitMap();
        foreach (var stars in (int[])[3, 0, 2]) Managers.Notify<IStarListener>(collector => collector.OnStarsWon(stars));
        Assert.Equal((75, 7 * 86400), (bank.Progress, bank.GetRemainingSeconds()));

        game.Game.MoveClock(TimeSpan.FromDays(7));
        Assert.Equal(-1, bank.GetRemainingSeconds());
        VisitMap();
        Assert.Equal((0, 0, 7 * 86400), (bank.BuyCount, bank.Progress, bank.GetRemainingSeconds()));
    }

    /// <summary>The player gets the amount that the window showed at the time of the purchase.</summary>
    [Fact]
    public void A_late_purchase_pays_the_amount_that_was_sold()
    {
        Fill(640);
        game.Game.Device.HoldsMessages = true;
        GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);
        game.Game.Device.Store.Sheet.Pay();

        game.Game.MoveClock(TimeSpan.FromDays(8));
        Fill(30);
        GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);       // refused, because the first purchase is still pending
        game.Game.Device.HoldsMessages = false;
        game.Game.Step(5);

        Assert.Equal((740, 1, 0, 7 * 86400), (inventory.gold, bank.BuyCount, bank.Progress, bank.GetRemainingSeconds()));
        Assert.Equal(4.99f, inventory.GetUserTotalCash());

        Fill(500);
        GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);
        Assert.Equal(1240, inventory.gold);                  // only what is in the next bank
    }

    /// <summary>A mini game can open the bank for free while a purchase is pending.</summary>
    [Fact]
    public void A_purchase_is_paid_out_even_if_the_bank_was_opened_for_free_meanwhile()
    {
        Fill(640);
        GameInterfaceManager.Instance.BuyProduct(Products.PiggyBank);
        bank.OpenForFree();
        game.Game.Device.Store.Sheet.Pay();
        game.Game.Step(5);

        Assert.Equal((100 + 640 + 640, 2), (inventory.gold, bank.BuyCount));
    }

    [Fact]
    public void A_double_tap_opens_a_free_bank_only_once()
    {
        for (var stage = 0; stage < 4; stage++)
        {
            Fill(999);
            bank.OpenForFree();
        }
        Assert.Equal(100 + 4 * 800, inventory.gold);
        PanelHelper.HidePanel<MultiItemGetWindow>();
        Fill(500);
        PanelHelper.ShowPanel<PiggyBankWindow>();
        game.Game.Step(60);

        var buy = PanelHelper.GetPanel<PiggyBankWindow>()!.Visible<TextButton>().Single();
        Assert.Equal("Free", buy.Caption.Value);
        game.Game.Tap(buy);
        game.Game.Tap(buy);

        Assert.Equal((3800, 5, null), (inventory.gold.Value, bank.BuyCount, game.Game.Device.Sheet));
    }

    [Fact]
    public void The_capacity_of_the_bank_grows_and_its_last_group_repeats()
    {
        List<string> seen = [];
        for (var stage = 0; stage < 20; stage++)
        {
            Fill(5000);
            seen.Add($"{bank.Level.Name}:{bank.Progress}{(bank.Level.IsFree ? "free" : "")}{(bank.Level.IsLevelUp ? "up" : "")}");
            bank.OpenForFree();
        }
        Assert.Equal(
            "1:800 2:800 3:800 4:800 5:800free " +
            "6:1000up 1:1000 2:1000 3:1000 4:1000 5:1000free " +
            "6:1200up 1:1200 2:1200 3:1200 4:1200 5:1200free 6:1200 1:1200 2:1200",
            string.Join(' ', seen));
    }
}

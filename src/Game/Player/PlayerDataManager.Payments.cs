using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Player;

/// <summary>What was paid, and who wants to know.</summary>
partial class PlayerDataManager
{
    const int FirstPack = 7, PiggyBank = 19, ExtraMoves = 20, GoldenPass = 21, FirstTreasure = 24, LastTreasure = 28;
    const int LivesWithoutEnd = 99;

    /// <summary>By product; the last ones have none.</summary>
    static readonly string[] PurchaseEvents =
    [
        "2_new_removead_iap_pay_2.99", "2_new_coins100_iap_pay_1.99", "2_new_coins500_iap_pay_7.99", "2_new_coins1000_iap_pay_14.99", "2_new_coins2500_iap_pay_29.99",
        "2_new_coins5000_iap_pay_54.99", "2_new_coins10000_iap_pay_99.99", "2_2_150_coingift_iap_pay_199", "2_new_pack2_iap_pay_9.99", "2_new_pack3_iap_pay_19.99",
        "2_new_pack4_iap_pay_39.99", "2_new_pack5_iap_pay_79.99", "2_2_16000_coingift_iap_pay_9999", "2_2_Beginner_iap_pay_199", "2_2_Mega_iap_pay_399",
        "2_2_Luxury_iap_pay_799", "2_2_Super_iap_pay_1999", "2_2_Giant_iap_pay_3999", "2_2_Champion_iap_pay_8999", "2_piggybank_iap_pay",
        "2_purchasesteps_iap_pay_0.99", "2_travelpass_iap_pay_5.99", "2_holiday_iap_pay_099", "2_holiday_iap_pay_199", "2_endless_treasure_iap_pay_2.99",
        "2_endless_treasure_iap_pay_4.99", "2_endless_treasure_iap_pay_7.99", "2_endless_treasure_iap_pay_14.99", "2_endless_treasure_iap_pay_29.99",
    ];

    readonly Saved<int> countedPurchases = new("user_cash_GameBuyCount");
    readonly Saved<bool> paidAtDay5To7 = new("key_cash_pay_at_day_5_to_7");

    /// <summary>Describes the last purchase. The store's receipt completes and sends it.</summary>
    public JsonObject mPay_Properties { get; private set; } = [];

    void CountPayment()
    {
        var now = GameUtils.ToUnixSeconds(Clock.Now);
        AnalyticsSdkBridge.UserSetOnce(new() { ["first_pay_time"] = now });
        AnalyticsSdkBridge.UserSet(new() { ["last_pay_time"] = now });
        AnalyticsSdkBridge.UserAdd(new() { ["total_pay_times"] = 1 });
        inventory.payCount.Value++;
    }

    public void TrackPayment(int productIndex)
    {
        var commodity = IapProductCatalog.Instance.GetPackCommodity(productIndex);
        mPay_Properties = new()
        {
            ["pay_amount"] = commodity?.GetPrice() ?? 0,
            ["buy_type"] = commodity?.productId ?? "",
            ["current_level"] = PlayerFacts.ShownLevel,
            ["current_lives"] = HasInfiniteLife ? LivesWithoutEnd : inventory.live,
            ["user_label"] = GameConfigTypeManager.Instance.GetGroupName(),
            ["active_days"] = FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum.Value,
            ["buy_number"] = inventory.payCount.Value,
            ["buy_scene"] = $"{LevelManager.Instance.targetScene}",
            ["level_id"] = PlayerFacts.CurrentLevelIndex,
        };
        if (productIndex is 22 or 23 && commodity != null) AnalyticsSdkBridge.TrackEvent("pay_holidaypack", new() { ["holidaypack_id"] = commodity.productId });
    }

    /// <summary>What players buy who have not paid before, each kind once.</summary>
    void TrackFirstPurchaseKind(int productIndex)
    {
        if (!IsNonPayer()) return;
        var (name, key) = productIndex switch
        {
            0 => ("removeads", "remove_ads"),
            1 => ("150conis", "gold_150"),
            >= 2 and <= 6 => ("conis", "gold_23456"),
            >= 7 and <= 12 => ("pack", "shop_gift"),
            >= 13 and <= 18 => ("gift", "giftpackage"),
            PiggyBank => ("piggybank", "piggy_bank"),
            _ => default,
        };
        if (name != null) AdjustEventTable.TrackOnce($"rundo_free_user_buy_{key}", $"2_nopayer_buy{name}_iap_pay");
    }

    void AddPayment(int productIndex, float price)
    {
        inventory.SetUserTotalCash(inventory.GetUserTotalCash() + price);
        var level = GamePlay.mGameStatus;
        level.purchaseCount++;
        level.purchaseAmount += price;
        Managers.Tell<IFollowsPayments>(manager => manager.OnPaid(productIndex, price));
        if (!inventory.IsAdsRemoved()) return;
        NativeSdkBridge.RefreshBannerState();
        NativeSdkBridge.HideBanner();
        mAc_Banner?.Invoke();
        GamePlay.Instance?.FitCameraToBoard();
    }

    void TrackRevenue() => AnalyticsSdkBridge.UserSet(new() { ["total_revenue"] = inventory.GetUserTotalCash() });

    static void TrackPurchase(int productIndex)
    {
        if (productIndex < PurchaseEvents.Length) AdjustEventTable.TrackEvent(PurchaseEvents[productIndex]);
    }

    /// <summary>Each of the first five has an event of its own.</summary>
    void TrackFirstPurchases()
    {
        if (countedPurchases > 4) return;
        countedPurchases.Value++;
        AdjustEventTable.TrackEvent($"1_allx{countedPurchases.Value}ts_iap_pay");
    }

    void TrackAnyPurchase()
    {
        AdjustEventTable.TrackEvent("2_all_iap_pay");
        TrackPayDay5To7();
    }

    void TrackPayDay5To7()
    {
        if (AppOpenCountManager.Instance.IsInDays5To7()) paidAtDay5To7.Value = true;
    }
}

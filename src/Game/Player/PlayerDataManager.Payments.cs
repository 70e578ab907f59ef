using System.Text.Json.Nodes;
using Cubegrove.Game.Board;
using Cubegrove.Game.Services;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Player;

/// <summary>Counts the player's payments, and reports them to analytics.</summary>
partial class PlayerDataManager
{
    readonly Saved<int> countedPurchases = new("user_cash_GameBuyCount");
    readonly Saved<bool> paidAtDay5To7 = new("key_cash_pay_at_day_5_to_7");

    /// <summary>Analytics properties of the last purchase.</summary>
    JsonObject? mPay_Properties;

    /// <summary>Number of lives in reports, which is 99 while lives are unlimited.</summary>
    public int ReportedLives => HasInfiniteLife ? 99 : inventory.live;

    /// <summary>
    /// Returns the properties of the last purchase for the store's receipt, which completes and reports them.
    /// Returns null for a repeated receipt.
    /// </summary>
    public JsonObject? TakePayment()
    {
        var payment = mPay_Properties;
        mPay_Properties = null;
        return payment;
    }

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
            ["current_lives"] = ReportedLives,
            ["user_label"] = GameConfigTypeManager.Instance.GetGroupName(),
            ["active_days"] = FeatureAndStrategyManager.Instance.mUserInfo.TotalOpenNum.Value,
            ["buy_number"] = inventory.payCount.Value,
            ["buy_scene"] = $"{LevelManager.Instance.targetScene}",
            ["level_id"] = PlayerFacts.CurrentLevelIndex,
        };
        var isHolidayPack = productIndex is Products.FirstHolidayPack or Products.LastHolidayPack;
        if (isHolidayPack && commodity != null)
            AnalyticsSdkBridge.TrackEvent("pay_holidaypack", new() { ["holidaypack_id"] = commodity.productId });
    }

    /// <summary>Reports the kind of product if the player has never paid before. Each kind is reported once.</summary>
    void TrackFirstPurchaseKind(int productIndex)
    {
        if (!IsNonPayer()) return;
        var (name, key) = productIndex switch
        {
            Products.RemoveAds => ("removeads", "remove_ads"),
            Products.FirstCoins => ("150conis", "gold_150"),
            > Products.FirstCoins and <= Products.LastCoins => ("conis", "gold_23456"),
            >= Products.FirstPack and <= Products.LastPack => ("pack", "shop_gift"),
            >= Products.FirstGift and <= Products.LastGift => ("gift", "giftpackage"),
            Products.PiggyBank => ("piggybank", "piggy_bank"),
            _ => default,
        };
        if (name != null) AdjustEventTable.TrackOnce($"rundo_free_user_buy_{key}", $"2_nopayer_buy{name}_iap_pay");
    }

    void AddPayment(int productIndex)
    {
        var price = IapProductCatalog.Instance.GetDollars(productIndex);
        inventory.SetUserTotalCash(inventory.GetUserTotalCash() + price);
        var level = GamePlay.mGameStatus;
        level.purchaseCount++;
        level.purchaseAmount += price;
        Managers.Notify<IPaymentListener>(manager => manager.OnPaid(productIndex, price));
        if (!inventory.IsAdsRemoved()) return;
        NativeSdkBridge.RefreshBannerState();
        NativeSdkBridge.HideBanner();
        GamePlay.Instance?.FitCameraToBoard();
    }

    void TrackRevenue() => AnalyticsSdkBridge.UserSet(new() { ["total_revenue"] = inventory.GetUserTotalCash() });

    static void TrackPurchase(int productIndex)
    {
        if (Products.GrantEventOf(productIndex) is { } name) AdjustEventTable.TrackEvent(name);
    }

    /// <summary>Reports each of the player's first five purchases as an event of its own.</summary>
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

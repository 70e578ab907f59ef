namespace Cubegrove.Game.Shop;

/// <summary>
/// Indexes of all products that are sold for money. The catalogue maps them to the store's names and prices
/// (content/config/DefaultCommodityInfo.json); each seller defines what its products contain.
/// </summary>
public static class Products
{
    public const int
        RemoveAds = 0,
        FirstCoins = 1, LastCoins = 6,
        FirstPack = 7, LastPack = 12,
        FirstGift = 13, LastGift = 18,
        PiggyBank = 19,
        ExtraMoves = 20,
        GoldenPass = 21,
        FirstHolidayPack = 22, LastHolidayPack = 23,
        FirstTreasure = 24, LastTreasure = 28,
        FirstWeekendGift = 29, WeekendGift = 30,
        GiftBag = 34,
        FirstRelivePack = 44, LastRelivePack = 47,           // not sold yet
        FirstHardPack = 48, LastHardPack = 51;               // not sold yet

    /// <summary>Names of the attribution events for the receipts of the products, by index. The last products have none.</summary>
    static readonly string[] ReceiptEvents =
    [
        "2_new_removead_iap_pay_2.99",
        "2_new_coins100_iap_pay_1.99",
        "2_new_coins500_iap_pay_7.99",
        "2_new_coins1000_iap_pay_14.99",
        "2_new_coins2500_iap_pay_29.99",
        "2_new_coins5000_iap_pay_54.99",
        "2_new_coins10000_iap_pay_99.99",
        "2_2_150_coingift_iap_pay_199",
        "2_new_pack2_iap_pay_9.99",
        "2_new_pack3_iap_pay_19.99",
        "2_new_pack4_iap_pay_39.99",
        "2_new_pack5_iap_pay_79.99",
        "2_2_16000_coingift_iap_pay_9999",
        "2_2_Beginner_iap_pay_199",
        "2_2_Mega_iap_pay_399",
        "2_2_Luxury_iap_pay_799",
        "2_2_Super_iap_pay_1999",
        "2_2_Giant_iap_pay_3999",
        "2_2_Champion_iap_pay_8999",
        "2_2_piggybank_iap_pay",
        "2_2_purchasesteps_iap_pay_0.99",
        "2_new_goldenpass_iap_pay_9.99",
        "2_holiday_iap_pay_099",
        "2_holiday_iap_pay_199",
        "2_endless_treasure_iap_pay_2.99",
        "2_endless_treasure_iap_pay_4.99",
        "2_endless_treasure_iap_pay_7.99",
        "2_endless_treasure_iap_pay_14.99",
        "2_endless_treasure_iap_pay_29.99",
    ];

    public static string? ReceiptEventOf(int product) => product >= 0 && product < ReceiptEvents.Length ? ReceiptEvents[product] : null;

    /// <summary>
    /// Returns the name of the attribution event for the delivery of a product. It differs from that of the receipt for three products.
    /// </summary>
    public static string? GrantEventOf(int product) => product switch
    {
        PiggyBank => "2_piggybank_iap_pay",
        ExtraMoves => "2_purchasesteps_iap_pay_0.99",
        GoldenPass => "2_travelpass_iap_pay_5.99",           // still named after an earlier price
        _ => ReceiptEventOf(product),
    };
}

using System.Globalization;
namespace Cubegrove.Game.Shop;

/// <summary>A product as the store sells it.</summary>
public sealed class CommodityInfo
{
    const decimal Micro = 1_000_000;

    /// <summary>Its place among the game's products, -1 if it is none of them.</summary>
    public int int_id = -1;
    public string productId = "", price_currency_code = "";
    /// <summary>In millionths; the other store writes the price itself.</summary>
    public string price = "";

    public static string InWholeUnits(string micro) => (decimal.Parse(micro, CultureInfo.InvariantCulture) / Micro).ToString(CultureInfo.InvariantCulture);

    /// <summary>0 if the store's text is no number.</summary>
    public float GetPrice() =>
        decimal.TryParse(price, CultureInfo.InvariantCulture, out var number) ? (float)(GameUtils.IsIosPlatform() ? number : number / Micro) : 0;

    /// <summary>Like "USD 1.99", empty without a price.</summary>
    public string GetPriceInfo() => GetPrice() is > 0 and var number ? string.Create(CultureInfo.InvariantCulture, $"{price_currency_code} {number}") : "";
}

using System.Globalization;
namespace Cubegrove.Game.Shop;

/// <summary>Name and price of a product in the store.</summary>
public sealed class CommodityInfo
{
    const decimal Micro = 1_000_000;

    /// <summary>Index among the game's products; −1 if it isn't one of them.</summary>
    public int int_id = -1;
    public string productId = "", price_currency_code = "";
    /// <summary>Price in millionths of the currency unit. On iOS, it is in whole units.</summary>
    public string price = "";

    /// <summary>Converts a price from millionths to whole units of the currency.</summary>
    public static string InWholeUnits(string micro) =>
        (decimal.Parse(micro, CultureInfo.InvariantCulture) / Micro).ToString(CultureInfo.InvariantCulture);

    /// <summary>Returns the price in whole units, or 0 if the store's text is invalid.</summary>
    public float GetPrice()
    {
        if (!decimal.TryParse(price, CultureInfo.InvariantCulture, out var number)) return 0;
        return (float)(GameUtils.IsIosPlatform() ? number : number / Micro);
    }

    /// <summary>Returns currency and price, such as "USD 1.99". Returns an empty text if there is no price.</summary>
    public string GetPriceInfo() =>
        GetPrice() is > 0 and var number ? string.Create(CultureInfo.InvariantCulture, $"{price_currency_code} {number}") : "";
}

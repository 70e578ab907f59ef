using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Simulates the store: sells the products of the catalogue, but nobody really pays.
/// Saves paid purchases until the game has received and saved them, so that none is lost if the program ends earlier.
/// </summary>
public sealed class SimulatedStore(SimulatedDevice device)
{
    const string PaidFile = "paid-and-unanswered.txt";

    /// <summary>Store ids of the products that were paid, but not saved by the game yet.</summary>
    readonly List<string> undelivered = [.. device.ReadText(PaidFile).Split('\n', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>The purchase dialog that is open now.</summary>
    public PurchaseSheet Sheet => device.Sheet as PurchaseSheet ?? throw new InvalidOperationException("No purchase dialog is open.");

    internal void Buy(string sku)
    {
        if (device.Sheet != null || undelivered.Contains(sku))
        {
            device.Send("BuyCoinsError", LocalizationManager.Instance.GetText("PurchaseUnderWay")?.text ?? "");
            return;
        }

        var product = Find(sku);
        device.Sheet = new PurchaseSheet(device, product, (answer, message) =>
        {
            switch (answer)
            {
                case PurchaseAnswer.Paid:
                    undelivered.Add(sku);
                    Save();
                    Deliver(product);
                    break;
                case PurchaseAnswer.Cancelled: device.Send("BuyCoinsCancel"); break;
                case PurchaseAnswer.Failed: device.Send("BuyCoinsError", message); break;
            }
        });
    }

    /// <summary>
    /// Delivers purchases that were paid in an earlier run. Called when the game requests the products, after loading the player's data.
    /// </summary>
    internal void DeliverPending()
    {
        foreach (var sku in undelivered) Deliver(Find(sku));
    }

    /// <summary>Delivers a paid product, then its receipts. Tests call it again to simulate a store that repeats its messages.</summary>
    public void Deliver(CommodityInfo product)
    {
        device.Send("BuyCoinsOk_CallBack", product.productId);
        device.Send("BuyCoinsVerify", $"{product.int_id}");
        device.Send("BuyCoinsVerify2", "true");
        // two steps later: the game receives the product in the next step, and saves it at the end of that step
        device.Post("taken", () => device.Post("saved", () => Forget(product.productId)));
    }

    /// <summary>Forgets a delivered purchase. Waits until the game can save it, for example until there is space on the disk.</summary>
    void Forget(string sku)
    {
        if (RunningGame.Current.Store.Error != SavingError.None) device.Post("saved", () => Forget(sku));
        else if (undelivered.Remove(sku)) Save();
    }

    static CommodityInfo Find(string sku)
    {
        var products = JsonUtil.TryDeserialize<CommodityInfo[]>(GameUtils.ReadConfig("DefaultCommodityInfo.json") ?? "[]");
        return products?.FirstOrDefault(product => product.productId == sku) ?? new() { productId = sku };
    }

    /// <summary>Saves the undelivered purchases. If that fails, the player still gets the products.</summary>
    void Save() => device.SaveText(PaidFile, string.Join('\n', undelivered));
}

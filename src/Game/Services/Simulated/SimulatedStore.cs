using System.Text;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services.Simulated;

/// <summary>
/// Sells what the catalogue holds, for nothing. What was paid is remembered until the game has taken and saved the answer,
/// also when the program ends before that.
/// </summary>
public sealed class SimulatedStore(SimulatedDevice device, DataFolder files)
{
    const string PaidFile = "paid-and-unanswered.txt";

    readonly List<string> unanswered = [.. Encoding.UTF8.GetString(files.Read(PaidFile) ?? []).Split('\n', StringSplitOptions.RemoveEmptyEntries)];

    /// <summary>What covers the game now, if it is a purchase.</summary>
    public PurchaseSheet Open => device.Sheet as PurchaseSheet ?? throw new InvalidOperationException("No purchase is open.");

    internal void Buy(string sku)
    {
        if (device.Sheet is PurchaseSheet open && open.Product.productId == sku) return;      // a double click is one click
        if (device.Sheet != null || unanswered.Contains(sku)) { device.Send("BuyCoinsError", LocalizationManager.Instance.GetText("PurchaseUnderWay")?.text ?? ""); return; }

        var product = Find(sku);
        device.Sheet = new PurchaseSheet(device, product, (answer, message) =>
        {
            switch (answer)
            {
                case PurchaseAnswer.Paid:
                    unanswered.Add(sku);
                    Save();
                    Answer(product);
                    break;
                case PurchaseAnswer.Cancelled: device.Send("BuyCoinsCancel"); break;
                case PurchaseAnswer.Failed: device.Send("BuyCoinsError", message); break;
            }
        });
    }

    /// <summary>The game knows its products and the player now: it gets what an earlier run left unanswered.</summary>
    internal void Deliver()
    {
        foreach (var sku in unanswered) Answer(Find(sku));
    }

    /// <summary>First the goods, then the receipts. A test calls it again for a store that repeats itself.</summary>
    public void Answer(CommodityInfo product)
    {
        device.Send("BuyCoinsOk_CallBack", product.productId);
        device.Send("BuyCoinsVerify", $"{product.int_id}");
        device.Send("BuyCoinsVerify2", "true");
        // one step further, for the step that takes the goods saves them at its end
        device.Post("taken", () => device.Post("saved", () =>
        {
            if (unanswered.Remove(product.productId)) Save();
        }));
    }

    static CommodityInfo Find(string sku) =>
        JsonUtil.TryDeserialize<CommodityInfo[]>(GameUtils.ReadConfig("DefaultCommodityInfo.json") ?? "[]")?.FirstOrDefault(product => product.productId == sku)
        ?? new() { productId = sku };

    /// <summary>Where nothing can be written, the player gets the goods all the same.</summary>
    void Save()
    {
        try { files.Replace(PaidFile, Encoding.UTF8.GetBytes(string.Join('\n', unanswered))); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error(error.Message); }
    }
}

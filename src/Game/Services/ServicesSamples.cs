using Cubegrove.Game.Services.Simulated;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Services;

/// <summary>What the device shows over the game. The real one lies in a game of its own, which the picture tool does not draw.</summary>
sealed class ServicesSamples : Samples
{
    static readonly CommodityInfo Coins = new() { productId = "coins", price_currency_code = "EUR", price = "1990000" };

    public ServicesSamples()
    {
        Scene("VideoSheet", _ => Show(new VideoSheet(Device, AdFormatName.RewardedVideo, _ => { })));
        Window<NoAdsTipWindow>();
        Scene("PurchaseSheet", _ => Show(new PurchaseSheet(Device, Coins, (_, _) => { })));
    }

    static SimulatedDevice Device => (SimulatedDevice)RunningGame.Provided<IHostDevice>();

    static void Show(DeviceSheet sheet) => RunningGame.Current.Screen.Add(DeviceScreen.SheetOf(sheet));
}

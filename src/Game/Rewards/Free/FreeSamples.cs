namespace Cubegrove.Game.Rewards;

sealed class FreeSamples : Samples
{
    const string Coin = "zvq_shopItem_Coin", Hammer = "zvq_shopItem_Hammer";

    public FreeSamples()
    {
        Window<FreeRewardWindow>(static window => window.Show(progress: 1, [new(Hammer, "1")], [new(Coin, "40"), new(Hammer, "1")], [new(Coin, "50"), new(Hammer, "2")]));
        Window<FreeCoinsPointerWindow>();
    }
}

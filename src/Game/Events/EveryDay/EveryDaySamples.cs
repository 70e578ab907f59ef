namespace Cubegrove.Game.Events;

sealed class EveryDaySamples : Samples
{
    static readonly Prize Rocket = new("zvq_shopItem_Rocket", "1");

    public EveryDaySamples()
    {
        Window<EveryDayActivityWindow>(static window => window.Show(progress: 7, taken: 1, [3, 10, 25], Rocket));
        Window<EveryDayActivityWindow>(static window => window.Show(progress: 12, taken: 1, [3, 10, 25], Rocket), "Prize");
    }
}

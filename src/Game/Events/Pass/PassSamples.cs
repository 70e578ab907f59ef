namespace Cubegrove.Game.Events;

sealed class PassSamples : Samples
{
    static readonly Prize
        Rocket = new("zvq_shopItem_Rocket", "1"), Bomb = new("zvq_shopItem_Bomb", "2"), Ball = new("zvq_shopItem_ColorBall", "1"), Hammer = new("zvq_shopItem_Hammer", "1"), Cross = new("zvq_shopItem_CrossRocket", "2"),
        Wheel = new("zvq_shopItem_FerrisWheel", "1"), Coins = new("ui/coin", "20"), Hour = new("zvq_heart_Infinite", "30m"), Hearts = new("zvq_heart_8", "8");
    static readonly Prize[] Free = [Bomb, Ball, Rocket, Wheel, Coins, new("ui/chest-wood", ""), Hammer, Bomb, Ball, Rocket], Golden = [Hearts, Hour, Hammer, Cross, Wheel, new("ui/chest-gold", ""), Cross, Rocket, Bomb, Hour];

    public PassSamples()
    {
        Window<PassWindow>(static window => window.Show(Rows(taken: 8), stage: 12, tickets: 7, of: 12, savedCoins: 0, isGolden: false));
        Window<PassWindow>(static window => window.Show(Rows(taken: 11), stage: 12, tickets: 7, of: 12, savedCoins: 0, isGolden: true), "Golden");
        Window<PassWindow>(static window => window.Show(Rows(taken: 30), stage: 31, tickets: 7, of: 10, savedCoins: 340, isGolden: true), "End");
    }

    static PassRow[] Rows(int taken) => [.. Enumerable.Range(0, 31).Select(i => new PassRow(i, Free[i % 10], Golden[i % 10], HasFree: i < taken, HasGolden: i < taken - 1))];
}

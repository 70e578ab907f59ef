namespace Cubegrove.Game.Rewards;

sealed class RewardsSamples : Samples
{
    const string Coin = "zvq_shopItem_Coin", Rocket = "zvq_shopItem_Rocket", Bomb = "zvq_shopItem_Bomb", Ball = "zvq_shopItem_ColorBall",
        Cross = "zvq_shopItem_CrossRocket", Hammer = "zvq_shopItem_Hammer", Ferris = "zvq_shopItem_FerrisWheel", Endless = "zvq_heart_Infinite", Luck = "icon_lucky_value";

    public RewardsSamples()
    {
        Window<MultiItemGetWindow>(static window => window.ShowRewards(
        [
            new(0, PrizeKind.gold, 250, Coin, "250"), new(0, PrizeKind.prop_hammer, 1, Hammer, "1"),
            new(0, PrizeKind.prop_RandomPosBomb, 3, Bomb, "3"), new(0, PrizeKind.live, 2, Endless, "2h"),
            new(0, PrizeKind.prop_RandomPosRocket, 60, Rocket, "60m"),
        ], coinsBefore: 100, onClose: null));
        Window<TurnTableWindow>();
        Window<LuckDrawWindow>(static window => window.Show(jackpot: 4500, tickets: 3,
            [new(Coin, "4500"), new(Endless, "2H"), new(Hammer, "×1"), new(Ball, "×1"), new(Cross, "×1"), new(Coin, "400"), new(Ferris, "×1"), new(Bomb, "×1"), new(Coin, "200"), new(Rocket, "×1")]));
        Window<LuckTreasureBoxWindow>(static window => window.Show(luck: 640, of: 1000, selected: 2,
            [new(Luck, "100"), new(Rocket, "×2"), new(Hammer, "×1"), new(Luck, "200"), new("zvq_heart", "×3"), new(Ferris, "×1"), new(Luck, "1000"), new(Endless, "30m"), new(Bomb, "×2"), new(Luck, "500"), new(Cross, "×1"), new(Ball, "×2")]));
    }
}

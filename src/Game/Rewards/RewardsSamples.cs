namespace Cubegrove.Game.Rewards;

sealed class RewardsSamples : Samples
{
    public RewardsSamples() => Window<MultiItemGetWindow>(static window => window.ShowRewards(
    [
        new(0, PrizeKind.gold, 250, "zvq_shopItem_Coin", "250"), new(0, PrizeKind.prop_hammer, 1, "zvq_shopItem_Hammer", "1"),
        new(0, PrizeKind.prop_RandomPosBomb, 3, "zvq_shopItem_Bomb", "3"), new(0, PrizeKind.live, 2, "zvq_heart_Infinite", "2h"),
        new(0, PrizeKind.prop_RandomPosRocket, 60, "zvq_shopItem_Rocket", "60m"),
    ], coinsBefore: 100, onClose: null));
}

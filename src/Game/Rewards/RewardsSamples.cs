using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

sealed class RewardsSamples : Samples
{
    public RewardsSamples()
    {
        var goods = Goods.Of(coins: 250, hammers: 1, bombs: 3, lifeMinutes: 120, rocketMinutes: 60);
        Window<MultiItemGetWindow>(window => window.ShowRewards(goods.ToItems(), coinsBefore: 100, onClose: null));
    }
}

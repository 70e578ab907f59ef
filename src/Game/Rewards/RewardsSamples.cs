using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rewards;

sealed class RewardsSamples : Samples
{
    public RewardsSamples() => Window<MultiItemGetWindow>(static window =>
        window.ShowRewards(Goods.Of(coins: 250, hammers: 1, bombs: 3, lifeMinutes: 120, rocketMinutes: 60).ToItems(), coinsBefore: 100, onClose: null));
}

namespace Cubegrove.Game.Rewards;

sealed class RewardsSamples : Samples
{
    public RewardsSamples()
    {
        Window<SignInWindow>(window => window.Show(today: 4,
            new("ui/coin", "100"), new("board/rocket-h", "1"), new("ui/coin", "200"), new("board/bomb", "1"), new("ui/heart", "1h"), new("board/colourball", "1"), new("ui/chest-gold", "1")));
    }
}

namespace Cubegrove.Game.Rewards;

sealed class ChestSamples : Samples
{
    public ChestSamples()
    {
        Window<TreasureChestWindow>();
        Window<TreasureChestWindow>(static window => window.After(1, window.OnOpenClicked), variant: "open");
    }
}

namespace Cubegrove.Game.Events;

sealed class KeyHuntSamples : Samples
{
    public KeyHuntSamples()
    {
        Window<KeyActivityWindow>(static window => window.Show(keys: 6));
        Window<KeyActivityWindow>(static window => window.Show(keys: 10), "Prize");
    }
}

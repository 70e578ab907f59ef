namespace Cubegrove.Game.Events;

sealed class HalloweenSamples : Samples
{
    public HalloweenSamples()
    {
        Window<HallowCollectWindow>(static window => window.Setup(static () => { }), before: static () => Begin(sweets: 26, taken: 1));
        Window<HallowCollectWindow>(variant: "New", before: static () => Begin(sweets: 0, taken: 0));
        Window<HallowCollectWindow>(variant: "Prize", before: static () => Begin(sweets: 100, taken: 3));
    }

    static void Begin(int sweets, int taken)
    {
        EventGate.Open();
        EventSamples.Unlock();
        var halloween = HallowCollectManager.Instance;
        halloween.BeginNow(hours: 53);
        for (; sweets > 0; sweets--) ((ILevelWonListener)halloween).OnLevelWon(3);
        for (; taken > 0; taken--) halloween.ClaimPrize();
    }
}

namespace Cubegrove.Game.Rewards;

sealed class SevenDaysSamples : Samples
{
    public SevenDaysSamples()
    {
        Window<SevenDayPrizeWindow>(before: static () => Claimed("1,2"));
        Window<SevenDayPrizeWindow>(variant: "last", before: static () => Claimed("1,1,2,1,1,1"));
        Window<SevenDayPrizeWindow>(static window => window.OfferDouble(), "double", static () => Claimed("1,1,2,1,1,1"));
    }

    /// <summary>Sets how many times the prize of each day was claimed, separated by commas.</summary>
    static void Claimed(string times) => RunningGame.Current.Store.Set("zvq_KeyPrizeRateStatus", times);
}

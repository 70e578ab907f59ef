namespace Cubegrove.Game.Services;

/// <summary>Counts coins, payments and adverts per day and per week, for reports only. The game itself does not use these counts.</summary>
public sealed partial class Trackers : IGoldListener, IPaymentListener, IAdvertListener
{
    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        foreach (var tracker in table)
        {
            tracker.CheckTime();
            tracker.Count(Deed.AppStart, 1);
        }
    }

    void Count(Deed deed, double amount = 1)
    {
        foreach (var tracker in table) tracker.Count(deed, amount);
    }

    void IGoldListener.OnGoldChanged(int difference) => Count(difference > 0 ? Deed.GoldGained : Deed.GoldSpent, Math.Abs(difference));
    void IPaymentListener.OnPaid(int productIndex, float price) => Count(Deed.Paid, price);
    void IAdvertListener.OnInterstitialShown() => Count(Deed.Interstitial);

    void IAdvertListener.OnVideoWatched(string network)
    {
        Count(Deed.Video);
        if (network == "facebook") Count(Deed.FacebookVideo);
        if (network == "admob") Count(Deed.AdmobVideo);
    }
}

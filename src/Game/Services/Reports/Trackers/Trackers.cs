namespace Cubegrove.Game.Services;

/// <summary>Counts coins, payments and adverts per day and per week, for reports only. The game itself doesn't use these counts.</summary>
public sealed partial class Trackers : IGoldListener, IPaymentListener, IAdvertListener
{
    /// <summary>Called once, at the start of the game.</summary>
    public void Load()
    {
        foreach (var tracker in table)
        {
            tracker.CheckTime();
            tracker.Count(PlayerAction.AppStart, 1);
        }
    }

    void Count(PlayerAction action, double amount = 1)
    {
        foreach (var tracker in table) tracker.Count(action, amount);
    }

    void IGoldListener.OnGoldChanged(int difference) =>
        Count(difference > 0 ? PlayerAction.GoldGained : PlayerAction.GoldSpent, Math.Abs(difference));
    void IPaymentListener.OnPaid(int productIndex, float price) => Count(PlayerAction.Paid, price);
    void IAdvertListener.OnInterstitialShown() => Count(PlayerAction.Interstitial);

    void IAdvertListener.OnVideoWatched(string network)
    {
        Count(PlayerAction.Video);
        if (network == "facebook") Count(PlayerAction.FacebookVideo);
        if (network == "admob") Count(PlayerAction.AdmobVideo);
    }
}

namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that offer a pack of items for sale from time to time.</summary>
public interface IPackOffer
{
    string WindowName { get; }
    bool ShouldPop();
    void MarkPopped();

    /// <summary>
    /// Opens the first pack that is on offer now. Calls <paramref name="next"/> when it is closed, or at once if there is none.
    /// </summary>
    static void Offer<T>(Action next) where T : class, IPackOffer
    {
        if (Managers.All<T>().FirstOrDefault(static manager => manager.ShouldPop()) is not { } offer)
        {
            next();
            return;
        }
        offer.MarkPopped();
        PanelHelper.ShowPanel(offer.WindowName, window => window.SetOnClosed(next), next);
    }
}

/// <summary>Marks packs that are offered before a hard level.</summary>
public interface IPackOfferBeforeLevel : IPackOffer;

/// <summary>Marks packs that are offered when the player is about to lose a level.</summary>
public interface IPackOfferBeforeLoss : IPackOffer;

namespace Cubegrove.Game.Roles;

/// <summary>Offers a pack now and then.</summary>
public interface IOffersPack
{
    string WindowName { get; }
    bool ShouldPop();
    void MarkPopped();

    /// <summary>Opens the first pack that is on offer now. When it is closed, the way goes on; at once if there is none.</summary>
    static void Offer<T>(Action next) where T : class, IOffersPack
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

/// <summary>Packs that are offered to players before a hard level.</summary>
public interface IOffersBeforeLevel : IOffersPack;

/// <summary>Packs that are offered to players who are about to lose a level.</summary>
public interface IOffersBeforeLoss : IOffersPack;

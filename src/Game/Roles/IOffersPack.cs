namespace Cubegrove.Game.Roles;

/// <summary>Offers a pack now and then.</summary>
public interface IOffersPack
{
    string WindowName { get; }
    bool ShouldPop();
    void MarkPopped();

    /// <summary>The first of them that has an offer now opens it. Then the way goes on.</summary>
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

/// <summary>To players who stand before a hard level.</summary>
public interface IOffersBeforeLevel : IOffersPack;

/// <summary>To players who are about to lose one.</summary>
public interface IOffersBeforeLoss : IOffersPack;

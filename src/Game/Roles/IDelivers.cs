namespace Cubegrove.Game.Roles;

/// <summary>Delivers products that are no list of goods: what is in the piggy bank, moves, the golden pass, a stage of the treasure.</summary>
public interface IDelivers
{
    /// <summary>No, if it doesn't sell this product, or can't deliver it now. What nobody delivers is kept for later: see <see cref="Shop.UndeliveredProducts"/>.</summary>
    bool Deliver(int productIndex);

    /// <summary>The player is about to pay. The payment may be confirmed much later: keep until then what is sold now.</summary>
    void OnOrdered(int productIndex) { }
}

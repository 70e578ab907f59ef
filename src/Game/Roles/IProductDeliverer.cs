namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers that deliver special products, whose contents aren't a fixed list of items: the piggy bank, extra moves, the
/// golden pass, a stage of the treasure.
/// </summary>
public interface IProductDeliverer
{
    /// <summary>
    /// Returns false if this manager doesn't sell the product, or can't deliver it now.
    /// A product that no manager delivers is kept for later: see <see cref="Shop.UndeliveredProducts"/>.
    /// </summary>
    bool Deliver(int productIndex);

    /// <summary>
    /// Called before the player pays. The payment may be confirmed much later, so the manager must remember what is being sold now.
    /// </summary>
    void OnOrdered(int productIndex) { }
}

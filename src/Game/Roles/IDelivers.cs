namespace Cubegrove.Game.Roles;

/// <summary>Delivers products that are no list of goods: what is in the piggy bank, moves, the golden pass, a stage of the treasure.</summary>
public interface IDelivers
{
    /// <summary>False if it can't now, or isn't the one. What nobody delivers is kept: see <see cref="Shop.UndeliveredProducts"/>.</summary>
    bool Deliver(int productIndex);

    /// <summary>The player is about to pay. The answer may come late: what is sold now must be there then.</summary>
    void OnOrdered(int productIndex) { }
}

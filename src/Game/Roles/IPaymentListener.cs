namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that are told about each payment.</summary>
public interface IPaymentListener
{
    void OnPaid(int productIndex, float price);
}

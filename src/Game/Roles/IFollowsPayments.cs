namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that are told about each payment.</summary>
public interface IFollowsPayments
{
    void OnPaid(int productIndex, float price);
}

namespace Cubegrove.Game.Roles;

/// <summary>Hears of every payment for which something was given.</summary>
public interface IFollowsPayments
{
    void OnPaid(int productIndex, float price);
}

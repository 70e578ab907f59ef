namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events whose winnings are added to the player's team.
/// They are sent at each visit to the map until the server confirms them.
/// </summary>
public interface ITeamPointsSource
{
    /// <summary>Name of the field in the server's request.</summary>
    string Field { get; }
    /// <summary>Amount that the server hasn't confirmed yet.</summary>
    int Pending { get; }
    /// <summary>Called when the server has confirmed this amount. The player may have won more since it was sent.</summary>
    void OnSent(int count);
}

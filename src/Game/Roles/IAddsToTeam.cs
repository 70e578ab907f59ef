namespace Cubegrove.Game.Roles;

/// <summary>Wins something for the player's team. The server is told at every visit to the map, until it has answered.</summary>
public interface IAddsToTeam
{
    /// <summary>How the server calls what is won.</summary>
    string Field { get; }
    /// <summary>How much the server hasn't counted yet.</summary>
    int Pending { get; }
    /// <summary>The server has counted so many. The player may have won more since they were sent.</summary>
    void OnSent(int count);
}

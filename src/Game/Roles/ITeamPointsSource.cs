namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by events in which the player wins points for the team. The game sends them at each visit to the map until the
/// server has confirmed them.
/// </summary>
public interface ITeamPointsSource
{
    /// <summary>Name of the field in the server's request.</summary>
    string Field { get; }
    /// <summary>Points that the server has not confirmed yet.</summary>
    int Pending { get; }
    /// <summary>Called when the server has confirmed this number of points. The player may have won others in the meantime.</summary>
    void OnSent(int count);
}

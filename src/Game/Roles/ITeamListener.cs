namespace Cubegrove.Game.Roles;

/// <summary>Implemented by team events, which depend on the player's team and its standings.</summary>
public interface ITeamListener
{
    /// <summary>Called when the player has joined or left a team. Points won for the previous team don't count for the new one.</summary>
    void OnTeamChanged() { }
    /// <summary>
    /// Called after the teams' standings were requested. <paramref name="isNew"/> is false if the server could not be reached.
    /// </summary>
    void OnStandingsReceived(bool isNew) { }
}

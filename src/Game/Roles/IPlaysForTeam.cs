namespace Cubegrove.Game.Roles;

/// <summary>An event in which teams play against each other, or together for a prize.</summary>
public interface IPlaysForTeam
{
    /// <summary>The player has joined or left a team: what was won for the last one counts for it alone.</summary>
    void OnTeamChanged() { }
    /// <summary>The server has told how the teams stand. If it could not be reached, nothing is new.</summary>
    void OnStandingsReceived(bool isNew) { }
}

namespace Cubegrove.Game.Roles;

/// <summary>An event for which teams play. What was won for one team is nothing to another.</summary>
public interface IPlaysForTeam
{
    void OnTeamChanged() { }
    /// <summary>A server has told how the teams stand, or could not be reached: then nothing is new.</summary>
    void OnStandingsReceived(bool isNew) { }
}

using System.Text.Json.Nodes;
namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events in which players compete in groups. The server stores the scores of each group.</summary>
public interface IGroupEvent
{
    /// <summary>Identifies the event on the server.</summary>
    int Category { get; }
    LevelToken Token { get; }
    /// <summary>True while the event runs and the player has a score to send.</summary>
    bool TakesPart { get; }
    /// <summary>Start of the event. The server groups players whose events have the same start and end.</summary>
    DateTime StartTime { get; }
    DateTime EndTime { get; }
    /// <summary>True after the end time. The player can't win points any more.</summary>
    bool IsEnded { get; }
    bool HasGroup { get; }
    /// <summary>Builds the score data that the other members of the group see.</summary>
    JsonObject BuildScoreFields();
    /// <summary>
    /// Builds the data that is sent when the player joins a group automatically. Null for events that are joined with a button.
    /// </summary>
    JsonObject? BuildJoinFields() => null;
    /// <summary>Called when the server has sent the members of the group and their scores.</summary>
    /// <param name="isFinal">True if the event has ended and the scores include the player's last one.</param>
    void OnGroupLoaded(bool isFinal) { }
}

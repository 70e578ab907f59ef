using System.Text.Json.Nodes;
namespace Cubegrove.Game.Roles;

/// <summary>An event that is played in a group, whose scores a server keeps.</summary>
public interface IPlaysInGroup
{
    /// <summary>The number under which the server keeps its groups.</summary>
    int Category { get; }
    LevelToken Token { get; }
    /// <summary>The event runs, and the player has something to tell the others.</summary>
    bool TakesPart { get; }
    /// <summary>A group is made of players whose event begins and ends at the same moments.</summary>
    DateTime StartTime { get; }
    DateTime EndTime { get; }
    bool HasGroup { get; }
    /// <summary>What the others see of how far the player is.</summary>
    JsonObject BuildScoreFields();
    /// <summary>What the others see of the player who joins now. None for an event that is joined by a button.</summary>
    JsonObject? BuildJoinFields() => null;
    /// <summary>The server has told who is in the group, and how far they are.</summary>
    void OnGroupLoaded() { }
}

using System.Text.Json.Nodes;
namespace Cubegrove.Game.Roles;

/// <summary>An event that is played in a group, whose scores a server keeps.</summary>
public interface IPlaysInGroup
{
    int Category { get; }
    LevelToken Token { get; }
    /// <summary>It runs, and there is something to tell.</summary>
    bool TakesPart { get; }
    /// <summary>Only those meet who play in the same time.</summary>
    DateTime StartTime { get; }
    DateTime EndTime { get; }
    bool HasGroup { get; }
    JsonObject BuildScoreFields();
    /// <summary>Nothing, if the player joins by a button.</summary>
    JsonObject? BuildJoinFields() => null;
    /// <summary>A server has said who is in it, and how far they are.</summary>
    void OnGroupLoaded() { }
}

using Cubegrove.Game.Events;
namespace Cubegrove.Game.Roles;

/// <summary>While it runs, players are shown what else there is.</summary>
public interface ICallsForEvents
{
    bool IsValid { get; }
    Festival Festival => Festival.Harbour;
    /// <summary>Stands above them, and says why they are there.</summary>
    Node BuildBanner() => new();
}

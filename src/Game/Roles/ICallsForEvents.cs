namespace Cubegrove.Game.Roles;

/// <summary>A holiday: while it runs, the events that belong to it are shown above the goals of a level. Those are <see cref="IStandsBeforeLevel"/>.</summary>
public interface ICallsForEvents
{
    bool IsValid { get; }
    Festival Festival => Festival.Harbour;
    /// <summary>Stands above these events, and says what holiday it is.</summary>
    Node BuildBanner() => new();
}

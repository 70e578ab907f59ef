namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that keep certain other events from beginning while they run.</summary>
public interface IExclusiveEvent
{
    bool IsValid { get; }

    static bool Any => Managers.All<IExclusiveEvent>().Any(static other => other.IsValid);
}

namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events during which certain other events can't begin.</summary>
public interface IExclusiveEvent
{
    bool IsValid { get; }

    static bool Any => Managers.All<IExclusiveEvent>().Any(static other => other.IsValid);
}

namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events during which some other events can't begin. The other events check <see cref="Any"/>.</summary>
public interface IExclusiveEvent
{
    bool IsValid { get; }

    static bool Any => Managers.All<IExclusiveEvent>().Any(static other => other.IsValid);
}

namespace Cubegrove.Game.Roles;

/// <summary>While it runs, some other events don't begin.</summary>
public interface IRunsAlone
{
    bool IsValid { get; }

    static bool Any => Managers.All<IRunsAlone>().Any(static other => other.IsValid);
}

using Cubegrove.Game.Map;
namespace Cubegrove.Game.Roles;

/// <summary>Has windows that open by themselves when the player comes to the map. <see cref="LevelMapLoaded.Steps"/> says when each has its turn.</summary>
public interface IOpensOnMap
{
    IEnumerable<Occasion> Occasions { get; }
}

/// <summary>A reason to open a window on the map.</summary>
/// <param name="Name">That of the window, if it has but one.</param>
/// <param name="IsDue">Asked when its turn has come.</param>
public sealed record Occasion(string Name, Func<bool> IsDue)
{
    /// <summary>What is counted, marked or given with it.</summary>
    public Action? Before { get; init; }
    /// <summary>When the window is closed, the next one may come. Who leads elsewhere from it calls <see cref="LevelMapLoaded.FinishChainStay"/>.</summary>
    public Action<WindowBase, LevelMapLoaded>? SetUp { get; init; }
    /// <summary>What it has changed, or what follows from it.</summary>
    public Action? After { get; init; }
    /// <summary>Another window than that of the register.</summary>
    public Template? Template { get; init; }
}

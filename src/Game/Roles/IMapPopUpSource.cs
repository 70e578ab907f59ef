using Cubegrove.Game.Map;
namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by managers whose windows open by themselves when the player enters the map.
/// <see cref="LevelMapLoaded.Steps"/> defines the order.
/// </summary>
public interface IMapPopUpSource
{
    IEnumerable<MapPopUp> PopUps { get; }
}

/// <summary>A reason to open a window on the map. The window opens if <paramref name="IsDue"/> returns true when its turn comes.</summary>
/// <param name="Name">Name of the window. If a window has several reasons to open, each has a different name.</param>
public sealed record MapPopUp(string Name, Func<bool> IsDue)
{
    /// <summary>Called just before the window opens, for example to grant its contents or to save that it was shown.</summary>
    public Action? Before { get; init; }
    /// <summary>
    /// Prepares the opened window. When it is closed, the next window opens.
    /// A button that leads elsewhere calls <see cref="LevelMapLoaded.FinishChainStay"/>, so that no further window opens.
    /// </summary>
    public Action<WindowBase, LevelMapLoaded>? SetUp { get; init; }
    /// <summary>Called after the window was closed.</summary>
    public Action? After { get; init; }
    /// <summary>Window to open instead of the one that <see cref="LevelMapLoaded.Steps"/> names.</summary>
    public Template? Template { get; init; }
}

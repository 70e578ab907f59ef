using Cubegrove.Game.Map;
namespace Cubegrove.Game.Roles;

/// <summary>Has windows that open by themselves when the player comes to the map. <see cref="LevelMapLoaded.Steps"/> says when each has its turn.</summary>
public interface IOpensOnMap
{
    IEnumerable<Occasion> Occasions { get; }
}

/// <summary>A reason to open a window on the map, if it is due when its turn comes.</summary>
/// <param name="Name">The name of the window. A window with several reasons gives each a name of its own.</param>
public sealed record Occasion(string Name, Func<bool> IsDue)
{
    /// <summary>Just before it opens: counts or marks that it was shown, gives what it shows.</summary>
    public Action? Before { get; init; }
    /// <summary>Fills the window. When it is closed, the next one comes; a button that leads elsewhere calls <see cref="LevelMapLoaded.FinishChainStay"/>, and none does.</summary>
    public Action<WindowBase, LevelMapLoaded>? SetUp { get; init; }
    /// <summary>After it was closed.</summary>
    public Action? After { get; init; }
    /// <summary>Opened in place of the window that <see cref="LevelMapLoaded.Steps"/> names.</summary>
    public Template? Template { get; init; }
}

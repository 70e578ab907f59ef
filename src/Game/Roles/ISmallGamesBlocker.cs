namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that hide the small games' button on the home screen while they run.</summary>
public interface ISmallGamesBlocker
{
    bool IsValid { get; }
}

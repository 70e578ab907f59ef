using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>Implemented by events that have their own levels and save the stars that are won in them.</summary>
public interface IEventWithLevels
{
    LevelKind Kind { get; }
    /// <summary>Name of the picture behind the board.</summary>
    string Background { get; }
    /// <summary>Name of the event's map window, to which the player returns from its levels.</summary>
    string MapWindow { get; }
    void OnLevelWon(int index, int stars) => UpdateLevelStars(index, stars);
    void OnLevelLost(int index) { }
    void UpdateLevelStars(int index, int stars);

    static IEventWithLevels? Of(LevelInfo level) => Managers.All<IEventWithLevels>().FirstOrDefault(manager => manager.Kind == level.kind);
}

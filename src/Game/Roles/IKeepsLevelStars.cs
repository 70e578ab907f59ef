using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>An event with levels of its own: it keeps their stars.</summary>
public interface IKeepsLevelStars
{
    LevelKind Kind { get; }
    /// <summary>The picture behind the board.</summary>
    string Country { get; }
    /// <summary>The window with its map, to which players come back from its levels.</summary>
    string MapWindow { get; }
    void OnLevelWon(int index, int stars) => UpdateLevelStars(index, stars);
    void OnLevelLost(int index) { }
    void UpdateLevelStars(int index, int stars);

    static IKeepsLevelStars? Of(LevelInfo level) => Managers.All<IKeepsLevelStars>().FirstOrDefault(keeper => keeper.Kind == level.kind);
}

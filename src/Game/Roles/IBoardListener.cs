using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>Implemented by managers that follow what happens on the board, such as collecting events and daily tasks.</summary>
public interface IBoardListener
{
    /// <summary>Called when a cube or a special piece was removed.</summary>
    void OnCleared(EItemType type, EColorType colour, int x, int y) { }

    /// <summary>Called when a group of cubes was turned into a special piece.</summary>
    void OnMade(EItemType special, int x, int y) { }

    /// <summary>Called when special pieces were combined. <paramref name="combination"/> identifies the combination.</summary>
    void OnCombined(EItemType combination, int x, int y) { }

    /// <summary>Called when a level begins, to reset what is counted per level.</summary>
    void OnLevelLoaded() { }

    /// <summary>Called when the goals of the level are met. The rewards of the level are given later.</summary>
    void OnGoalsMet() { }

    /// <summary>Called when the level is won, with the number of unused moves. They are turned into rockets afterwards.</summary>
    void OnMovesLeft(int count) { }
}

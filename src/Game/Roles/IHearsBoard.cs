using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>A manager that follows what happens on the board: an event that collects something, a task of the day.</summary>
public interface IHearsBoard
{
    /// <summary>A cube or a special piece has gone.</summary>
    void OnCleared(EItemType type, EColorType colour, int x, int y) { }

    /// <summary>A group has left a special piece.</summary>
    void OnMade(EItemType special, int x, int y) { }

    /// <summary>Special pieces were fired together; the kind names the combination.</summary>
    void OnCombined(EItemType combination, int x, int y) { }

    /// <summary>A level begins: what is counted for one level starts anew.</summary>
    void OnLevelLoaded() { }

    /// <summary>The goals are met; what the level brings is given later.</summary>
    void OnGoalsMet() { }

    /// <summary>The level is won with so many moves left. They become rockets next.</summary>
    void OnMovesLeft(int count) { }
}

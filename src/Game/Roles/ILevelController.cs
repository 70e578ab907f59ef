using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>
/// Implemented by the one manager that controls the course of a level. The board reports what happens on it, and this manager
/// opens and closes windows and guides accordingly.
/// </summary>
public interface ILevelController
{
    /// <summary>The window around the board, or null if there is only the board.</summary>
    ILevelDisplay? Display { get; }

    // ---- the start, in this order

    /// <summary>Loads the chosen level and shows its goals.</summary>
    /// <param name="restart">True if the player tries again or goes on to the next level without leaving the scene.</param>
    void StartLevel(bool restart);
    /// <summary>Scrolls to the board and places the boosters that the player has chosen.</summary>
    void BeginStartIntro();
    /// <summary>Opens the guide of the level, if it has one. The player can then make the first move.</summary>
    void ShowLevelGuide();

    // ---- during the level

    /// <summary>Called before the board is cleared for another level.</summary>
    void OnClearing();
    /// <summary>Called after a move or the use of a booster.</summary>
    void OnMoveMade();
    /// <summary>Called for each cube that is merged into a new special piece.</summary>
    void OnSpecialComing();
    /// <summary>Called when the new special piece is on the board.</summary>
    void OnSpecialMade(GridPoint place);
    /// <summary>Called in each frame in which nothing moves on the board.</summary>
    void OnSettled();
    /// <summary>True while the chosen boosters are being placed. The board is not shuffled during that time.</summary>
    bool IsPlacingBoosters { get; }

    // ---- the end

    /// <summary>Called when all goals are met, so that the level is won.</summary>
    void OnGoalsMet();
    /// <summary>Called when no moves are left. Called again if the player doesn't buy more.</summary>
    void OnMovesUsedUp();
    /// <summary>Called when a time bomb has exploded, so that the level is lost.</summary>
    void OnTimeBombExploded();
}

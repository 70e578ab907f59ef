using Cubegrove.Game.Board;
namespace Cubegrove.Game.Roles;

/// <summary>
/// The manager that decides what follows from the events on the board. It opens and closes the windows and guides of a level; the board
/// only tells it what has happened. Exactly one manager has this role.
/// </summary>
public interface ILeadsLevel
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
    /// <summary>Called in each step in which the board has settled.</summary>
    void OnSettled();
    /// <summary>True while the chosen boosters are being placed. The board isn't shuffled then.</summary>
    bool IsPlacingBoosters { get; }

    // ---- the end

    /// <summary>Called when all goals are met, so that the level is won.</summary>
    void OnGoalsMet();
    /// <summary>Called when no moves are left, and once more if the player then refuses to buy some.</summary>
    void OnMovesUsedUp();
    /// <summary>Called when a time bomb has exploded, so that the level is lost.</summary>
    void OnTimeBombExploded();
}

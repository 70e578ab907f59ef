using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The window around the board, which shows the goals and the moves or the time left. Normal levels have one window, timed levels another.
/// Each implements only the members that it needs.
/// </summary>
public interface ILevelDisplay
{
    // ---- goals

    /// <summary>Returns the position, in stage units, to which collected items of a goal fly.</summary>
    Vector2 GetTargetScreenPosition(int index) => default;
    /// <summary>Shows the flight of a collected item. Returns false if the window has none; the board then shows its own.</summary>
    bool LaunchCollectTrail(CollectedTargetRecord item) => false;
    /// <summary>True while items of <see cref="LaunchCollectTrail"/> are flying. The level doesn't end before they arrive.</summary>
    bool IsCollecting => false;
    /// <summary>Called when a collected item has reached its goal.</summary>
    void PlayTargetCollectEffect(CollectedTargetRecord item) { }
    /// <summary>Called when the number that a goal requires has changed.</summary>
    void RefreshTargetProgress() { }

    // ---- moves and boosters

    void ShowLast5MovesTip() { }
    /// <summary>Called when the player has used a booster on the board.</summary>
    /// <param name="place">Position in board units.</param>
    void OnBoosterUsed(InLevelBoosterKind booster, Vector2 place, GridPoint cell) { }

    // ---- the character beside the board

    void RequestCharacterReaction(CharacterReaction reaction) { }
}

/// <summary>Reactions of the character, in ascending priority: a reaction interrupts only those before it in this list.</summary>
public enum CharacterReaction { none, idle, say_hello, smile, nervous, sad, victory }

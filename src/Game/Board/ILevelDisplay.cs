using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// The window around the board, which shows the goals and the progress of the level. Normal and timed levels have a window each.
/// The board uses it only through this interface. Each window implements only the members that it needs.
/// </summary>
public interface ILevelDisplay
{
    // ---- goals

    /// <summary>Returns the stage position to which collected items of a goal fly.</summary>
    Vector2 GetTargetScreenPosition(int index) => default;
    /// <summary>Lets the window animate a collected item itself. Returns false if the board has to do it.</summary>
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

/// <summary>Moods of the character, in ascending priority: a mood replaces only lower ones.</summary>
public enum CharacterReaction { none, idle, say_hello, smile, nervous, sad, victory }

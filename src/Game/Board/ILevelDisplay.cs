using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// What stands around the board and shows how the level stands: one window for usual levels, another for those against the clock.
/// The board tells it what happens, and knows nothing else of it. Each has only what it shows.
/// </summary>
public interface ILevelDisplay
{
    // ---- goals

    /// <summary>On the stage: there an item flies that was taken for a goal.</summary>
    Vector2 GetTargetScreenPosition(int index) => default;
    /// <summary>Yes: it lets the item fly in its own way, and the board need not.</summary>
    bool LaunchCollectTrail(CollectedTargetRecord item) => false;
    /// <summary>Items fly to it in its own way: the level waits for them.</summary>
    bool IsCollecting => false;
    /// <summary>An item has arrived.</summary>
    void PlayTargetCollectEffect(CollectedTargetRecord item) { }
    /// <summary>A goal asks for more, or less.</summary>
    void RefreshTargetProgress() { }

    // ---- moves and boosters

    void ShowLast5MovesTip() { }
    /// <summary>The board has taken it.</summary>
    /// <param name="place">In units of the board.</param>
    void OnBoosterUsed(InLevelBoosterKind booster, Vector2 place, GridPoint cell) { }

    // ---- our friend, and his gift

    void RequestCharacterReaction(CharacterReaction reaction) { }
    /// <summary>It waits for the player.</summary>
    bool ShowsGift => false;
    /// <param name="x">The cell out of which it comes.</param>
    void ShowInGameGift(int x, int y) { }
    void HideInGameGift() { }

    /// <summary>The goals of a level against the clock are met.</summary>
    void ShowStopHint() { }
}

/// <summary>What our friend feels. A later one outdoes an earlier one.</summary>
public enum CharacterReaction { none, idle, say_hello, smile, nervous, sad, victory }

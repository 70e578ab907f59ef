namespace Cubegrove.Game.Board;

/// <summary>A layer over the board in which things fly: goal items, bubbles, bread.</summary>
public interface IBoardOverlay
{
    /// <summary>What the board waits for.</summary>
    int InFlight { get; }

    /// <summary>Another level begins: whatever flies or waits here belongs to the last one.</summary>
    void ResetForLevel();
}

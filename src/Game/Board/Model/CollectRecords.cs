using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A collected item that flies to its goal.</summary>
public sealed class CollectedTargetRecord
{
    public CollectKind kind;
    /// <summary>Index of the goal of the level for which the item counts, or −1.</summary>
    public int targetIndex;
    /// <summary>Index of the curtains for which the item counts, and index of the goal within these curtains; or −1 for both.</summary>
    public int curtainIndex = -1, curtainTargetIndex = -1;
    /// <summary>True for an animal that has left the board, false for a piece that has broken.</summary>
    public bool isWhole;
    /// <summary>Start of the flight in board units.</summary>
    public Vector2 worldPosition;
    /// <summary>Start of the flight in overlay units. Set by the overlay.</summary>
    public Vector2 overlayPosition;
}

/// <summary>A unit of power that flies from a cube to a big rocket.</summary>
public sealed class FlyingItemRecord
{
    public int pieceIndex = -1;
    public EColorType color;
    public Vector2 from, to;
    /// <summary>Seconds until the flight starts. It starts at once if this is 0 or less.</summary>
    public float delay = -1;
}

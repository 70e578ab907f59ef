using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A collected item that flies to its goal.</summary>
public sealed class CollectedTargetRecord
{
    public CollectKind kind;
    public int targetIndex;
    /// <summary>Index of the curtains for which the item counts, and of the goal among theirs; −1 if there are none.</summary>
    public int curtainIndex = -1, curtainTargetIndex = -1;
    public Vector2 worldPosition;
    /// <summary>Start of the flight in the coordinates of the overlay, which sets it.</summary>
    public Vector2 overlayPosition;
}

/// <summary>A unit of power that flies from a cube to a big rocket.</summary>
public sealed class FlyingItemRecord
{
    public int pieceIndex = -1;
    public EColorType color;
    public Vector2 from, to;
    /// <summary>Seconds until the flight starts; it starts at once if this isn't above 0.</summary>
    public float delay = -1;
}

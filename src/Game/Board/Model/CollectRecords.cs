using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>A goal item that was taken and now flies to the panel.</summary>
public sealed class CollectedTargetRecord
{
    public CollectKind kind;
    public int targetIndex;
    /// <summary>−1 unless it counts for a block of curtains.</summary>
    public int curtainIndex = -1, curtainTargetIndex = -1;
    public Vector2 worldPosition;
    /// <summary>Set by the layer in which it flies.</summary>
    public Vector2 overlayPosition;
}

/// <summary>Power that flies from a cube to a big rocket.</summary>
public sealed class FlyingItemRecord
{
    public int pieceIndex = -1;
    public EColorType color;
    public Vector2 from, to;
    /// <summary>Above 0 it waits that long first.</summary>
    public float delay = -1;
}

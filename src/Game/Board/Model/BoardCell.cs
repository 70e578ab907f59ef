namespace Cubegrove.Game.Board;

/// <summary>A cell of the board, with its layers and locks.</summary>
public sealed class BoardCell
{
    /// <summary>The cell in the level file, with the piece that is on it when the level starts.</summary>
    public required LevelCellData levelCell;
    public int x, y;
    public GridPoint Place => new(x, y);
    public byte bubble;
    public int cage;
    /// <summary>1 while curtains cover the cell.</summary>
    public int curtain;
    public int chains;
    public int grass;
    public int chainNet;
    /// <summary>True if a piece has fallen out of the cell in this step, so that the grass or the chain net must move.</summary>
    public bool grassTouched, chainNetTouched;
    /// <summary>Update step in which a layer was last hit. Further hits in the same step are ignored.</summary>
    public int lastHitFrame;

    public TeleportMark teleportMark;
    public TeleportKind teleportKind;
    /// <summary>For a teleport entry: the cell with its exit.</summary>
    public GridPoint teleportExit;

    public int cellObjectIndex = -1;
    /// <summary>Index of the piece on this cell, or −1. All cells that a large piece covers have its index.</summary>
    public int pieceIndex = -1;
    /// <summary>Number of running effects that lock the cell. No piece can enter a locked cell.</summary>
    public int lockA;
    /// <summary>Number of ice breakers whose tracks lock the cell.</summary>
    public int lockB;
    /// <summary>
    /// True if a walking piece enters or leaves the cell after this move. Other walking pieces must then choose another cell.
    /// </summary>
    public bool moverReserved;

    /// <summary>
    /// True if a cage, curtains, grass or a chain net cover the piece. Chains don't count, since a chained piece stays in its group.
    /// </summary>
    public bool IsCovered => cage > 0 || curtain > 0 || grass > 0 || chainNet > 0;

    /// <summary>True if a piece can enter the cell.</summary>
    public bool IsFree => pieceIndex == GamePlay.NullNum && lockA == 0 && lockB == 0 && cage == 0 && curtain == 0 && chains == 0;

    /// <summary>The layer that the next hit damages, or none if the hit reaches the piece. Bubbles don't protect the piece.</summary>
    public EItemType TopLayer =>
        cage > 0 ? EItemType.cage
        : grass > 0 ? EItemType.grass
        : chainNet > 0 ? EItemType.chainNet
        : chains > 0 ? EItemType.chains
        : EItemType.none;

    /// <summary>Number of hits that a layer can still take. The type must be one that <see cref="TopLayer"/> can return.</summary>
    public ref int Layer(EItemType type)
    {
        switch (type)
        {
            case EItemType.cage: return ref cage;
            case EItemType.grass: return ref grass;
            case EItemType.chainNet: return ref chainNet;
            case EItemType.chains: return ref chains;
            default: throw new ArgumentException($"{type} is no layer of a cell.");
        }
    }
}

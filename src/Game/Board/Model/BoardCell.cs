namespace Cubegrove.Game.Board;

/// <summary>A cell of the board, with its layers and locks.</summary>
public sealed class BoardCell
{
    public int x, y;
    public GridPoint Place => new(x, y);
    public byte bubble;
    public int cage;
    /// <summary>1 while curtains cover the cell.</summary>
    public int curtain;
    public int chains;
    public int grass;
    /// <summary>True if a piece has fallen out of the cell in this step, which moves the grass.</summary>
    public bool grassTouched;
    public int chainNet;
    public bool chainNetTouched;
    /// <summary>Step in which a layer was last hit. The layers of a cell take at most one hit per step.</summary>
    public int lastHitFrame;

    public TeleportMark teleportMark;
    public TeleportKind teleportKind;
    /// <summary>Cell of the exit that belongs to a teleport entry.</summary>
    public GridPoint teleportExit;

    // the piece that the level file places here
    public EItemType levelItemType;
    public EColorType levelColor;
    public EDir levelDirection;
    public ERocketType levelRocketType;
    public EOpenStatus levelOpenState;
    public int levelCounter, levelLayers, levelSize = 1;

    public int cellObjectIndex = -1;
    /// <summary>Index of the piece on this cell, or −1. All cells that a large piece covers have its index.</summary>
    public int pieceIndex = -1;
    /// <summary>Number of running effects that lock the cell. No piece can enter it while this is above 0.</summary>
    public int lockA;
    /// <summary>Number of ice breakers whose track covers the cell. No piece can enter it while this is above 0.</summary>
    public int lockB;
    /// <summary>True if a walking piece enters or leaves the cell after the current move.</summary>
    public bool moverReserved;

    /// <summary>True if a cage, a curtain, grass or a chain net protects the piece from taps and blasts. Chains don't count.</summary>
    public bool IsCovered => cage > 0 || curtain > 0 || grass > 0 || chainNet > 0;

    /// <summary>True if a piece can enter: the cell is empty, not locked, and not closed by a cage, a curtain or chains.</summary>
    public bool IsFree => pieceIndex == GamePlay.NullNum && lockA == 0 && lockB == 0 && cage == 0 && curtain == 0 && chains == 0;

    /// <summary>Layer that takes the next hit: cage, grass, chain net or chains. None if the cell has no such layer.</summary>
    public EItemType TopLayer =>
        cage > 0 ? EItemType.cage
        : grass > 0 ? EItemType.grass
        : chainNet > 0 ? EItemType.chainNet
        : chains > 0 ? EItemType.chains
        : EItemType.none;

    /// <summary>Number of hits left in one of the layers that <see cref="TopLayer"/> can return.</summary>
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

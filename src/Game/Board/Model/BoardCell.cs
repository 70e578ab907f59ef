namespace Cubegrove.Game.Board;

/// <summary>A cell of the board that is played, with its layers and locks.</summary>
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
    /// <summary>A piece has fallen past in this step.</summary>
    public bool grassTouched;
    public int chainNet;
    public bool chainNetTouched;
    /// <summary>The step of the last hit: a layer takes one in a step.</summary>
    public int lastHitFrame;

    public TeleportMark teleportMark;
    public TeleportKind teleportKind;
    /// <summary>Where an entry leads.</summary>
    public GridPoint teleportExit;

    // what the level puts here
    public EItemType levelItemType;
    public EColorType levelColor;
    public EDir levelDirection;
    public ERocketType levelRocketType;
    public EOpenStatus levelOpenState;
    public int levelCounter, levelLayers, levelSize = 1;

    public int cellObjectIndex = -1;
    /// <summary>The piece on this cell, or −1. A large piece stands in every cell that it covers.</summary>
    public int pieceIndex = -1;
    /// <summary>Holds of running effects: while one is left, no piece comes here.</summary>
    public int lockA;
    /// <summary>Holds of the ice breakers that lie over the cell.</summary>
    public int lockB;
    /// <summary>A walking piece has claimed the cell in this move.</summary>
    public bool moverReserved;

    /// <summary>Nothing but its piece can be seen, and nothing keeps a tap or a blast from it. Chains don't cover.</summary>
    public bool IsCovered => cage > 0 || curtain > 0 || grass > 0 || chainNet > 0;

    /// <summary>A piece may come here: none is here, no effect holds the cell, and nothing closes it.</summary>
    public bool IsFree => pieceIndex == GamePlay.NullNum && lockA == 0 && lockB == 0 && cage == 0 && curtain == 0 && chains == 0;

    /// <summary>The layer that takes the next hit: cage, grass, chain net or chains; none if there is none.</summary>
    public EItemType TopLayer =>
        cage > 0 ? EItemType.cage : grass > 0 ? EItemType.grass : chainNet > 0 ? EItemType.chainNet : chains > 0 ? EItemType.chains : EItemType.none;

    /// <summary>How much there is of one of these layers.</summary>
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

using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>State of a piece on the board. <see cref="PieceKinds"/> contains the initial values for its kind.</summary>
public sealed class BoardPieceInfo
{
    /// <summary>Index in <see cref="GamePlay.pieces"/>.</summary>
    public int index;
    /// <summary>Index of the fall path that the piece follows, or −1 if it can't fall.</summary>
    public int pathIndex = -1;
    /// <summary>Position in the fall path to which the piece falls.</summary>
    public int pathTarget;
    /// <summary>Position in the fall path that the element has reached. Negative above the board.</summary>
    public int pathStep;
    /// <summary>Cell of the piece; the lower-left one if it covers several.</summary>
    public int x, y;
    public GridPoint Place => new(x, y);
    /// <summary>True while the piece moves to its cell. Not only when it falls, but also when it walks or is shuffled.</summary>
    public bool falling;

    public EItemType type;
    public PieceKind Kind => PieceKinds.Of(type);
    public bool Has(PieceTraits trait) => Kind.Has(trait);

    public EColorType color;
    public bool hasBell;
    public EDir direction;
    public EOpenStatus openState;
    /// <summary>Moves left before a time bomb explodes.</summary>
    public int counter;
    public ERocketType rocketType;
    /// <summary>Hits left until the piece is destroyed. An ice breaker covers one cell more than this.</summary>
    public int layers;
    public int size = 1;

    /// <summary>When the piece counts for a goal, and when it adds to the score of the player.</summary>
    public PieceHitMode hitMode, scoreMode;
    public int score;
    public bool takesDirectHits, takesSideHits;
    /// <summary>The piece ignores hits up to and including this update step.</summary>
    public int lastHitFrame;
    /// <summary>Number of update steps after a hit in which the piece ignores further hits.</summary>
    public int hitGuardFrames;
    public bool hitThisMove;
    /// <summary>Number of slots that are still filled. Only valid during a hit, which empties them from the last one on.</summary>
    public int slotCursor;
    /// <summary>False if the element plays an animation after the last hit and then removes itself.</summary>
    public bool destroyObjectOnRemove = true;

    // colours of the slots; each kind uses only its own list
    public readonly List<EColorType> windmillColors = [], huoJianColors = [], dieHanTaColors = [], paintBoxColors = [], nuclearColors = [];
    /// <summary>True if the next hit releases bread from a bread machine, or a cake from an oven.</summary>
    public bool hasBread, hasCake;
    /// <summary>Number of hits so far; a move without a hit resets it to 0. A cannon shoots this many bubbles at once.</summary>
    public int charge;
    /// <summary>Number of units of power that have arrived at a big rocket.</summary>
    public int power;

    public bool canFall;
    /// <summary>True if a walking piece may change places with this one.</summary>
    public bool canBeReplaced;
    /// <summary>True if a virus may replace the piece.</summary>
    public bool infectable;
    /// <summary>False for a special piece that always fires alone, and not together with special pieces beside it.</summary>
    public bool activatable = true;
    /// <summary>
    /// Number of pieces in the group of this piece. The picture of a cube shows which special piece such a group creates.
    /// </summary>
    public int groupSize;
    /// <summary>Value of <see cref="groupSize"/> for a falling piece, until the size of its new group is known.</summary>
    public const int UnknownGroup = -1;
    /// <summary>Kind of group that the piece can join. The search for groups sets it to none for pieces that have joined one.</summary>
    public GroupCellKind groupKind;
    /// <summary>State of the piece at the last search for groups.</summary>
    public GroupState groupState;
    public bool movedThisMove;
    /// <summary>True if an explosion that runs through a cement wall already includes this part of it.</summary>
    public bool exploded;

    /// <summary>Sets whether the piece falls and which hits it takes. Other traits never change.</summary>
    public void Apply(PieceTraits traits) => (canFall, takesDirectHits, takesSideHits) =
        (traits.HasFlag(PieceTraits.Falls), traits.HasFlag(PieceTraits.DirectHits), traits.HasFlag(PieceTraits.SideHits));

    /// <summary>
    /// Colours of the slots, or null for kinds without coloured slots. An emptied slot is removed, or becomes none if the kind
    /// <see cref="PieceKind.KeepsSlots"/>.
    /// </summary>
    public List<EColorType>? ColoursLeft => type switch
    {
        EItemType.windmill => windmillColors,
        EItemType.huoJian => huoJianColors,
        EItemType.dieHanTa => dieHanTaColors,
        EItemType.paint_box => paintBoxColors,
        EItemType.nuclear_device => nuclearColors,
        _ => null,
    };

    /// <summary>Returns the centre of the piece, in board units.</summary>
    public Vector2 GetLocalPosition() => GamePlay.CentreOf(x, y, size);

    /// <summary>Returns the index of a random slot that has a colour, or −1 if there is none.</summary>
    public int PickRandomColorSlot()
    {
        var slots = ColoursLeft!;
        var left = slots.Count(static colour => colour.IsCubeColour);
        if (left == 0) return -1;
        var skip = Dice.Game.Below(left);
        return slots.FindIndex(colour => colour.IsCubeColour && skip-- == 0);
    }

    /// <summary>Returns the index of the slot that a blast empties, or −1 if there is none.</summary>
    public int PickColorSlot() =>
        Kind.ColourOrder == ColourOrder.Mixed ? PickRandomColorSlot() : ColoursLeft!.Count > 0 ? 0 : -1;

    /// <summary>Returns the index of the slot that a cube of this colour empties, or −1 if there is none.</summary>
    public int FindColorSlot(EColorType colour)
    {
        var slot = ColoursLeft!.IndexOf(colour);
        return slot > 0 && Kind.ColourOrder == ColourOrder.OneByOne ? -1 : slot;
    }

    /// <summary>Empties a slot and returns the colour that it had.</summary>
    public EColorType StrikeColor(int slot)
    {
        var colour = ColoursLeft![slot];
        if (Kind.KeepsSlots) ColoursLeft[slot] = EColorType.none;
        else ColoursLeft.RemoveAt(slot);
        return colour;
    }
}

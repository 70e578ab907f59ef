using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// State of one piece on the board. The initial values come from the row of its kind in <see cref="PieceKinds"/>;
/// hits can change them.
/// </summary>
public sealed class BoardPieceInfo
{
    /// <summary>Index in <see cref="GamePlay.pieces"/>.</summary>
    public int index;
    /// <summary>Index of the fall path that the piece follows, or −1.</summary>
    public int pathIndex = -1;
    /// <summary>Step of the path at which the piece comes to rest.</summary>
    public int pathTarget;
    /// <summary>Step of the path that the falling piece has reached; negative above the board.</summary>
    public int pathStep;
    /// <summary>Cell of the piece; the lower-left one if it covers several.</summary>
    public int x, y;
    public GridPoint Place => new(x, y);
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

    /// <summary>When the piece counts for a goal, and when it adds to the score.</summary>
    public PieceHitMode hitMode, scoreMode;
    public int score;
    public bool takesDirectHits, takesSideHits;
    /// <summary>Last step in which the piece ignores hits: the step of its last hit plus <see cref="hitGuardFrames"/>.</summary>
    public int lastHitFrame;
    /// <summary>Steps after a hit in which the piece ignores further hits.</summary>
    public int hitGuardFrames;
    public bool hitThisMove;
    /// <summary>Number of filled slots while a hit is applied. Slots are emptied from the last to the first.</summary>
    public int slotCursor;
    /// <summary>False if the element shows the end of the piece itself and then removes itself.</summary>
    public bool destroyObjectOnRemove = true;

    // colours of the slots that are still filled
    public readonly List<EColorType> windmillColors = [], huoJianColors = [], dieHanTaColors = [], paintBoxColors = [], nuclearColors = [];
    /// <summary>True if the next hit makes the machine release its bread or cake.</summary>
    public bool hasBread, hasCake;
    /// <summary>Hits taken in consecutive moves. A cannon shoots this many bubbles. Reset by a move without a hit.</summary>
    public int charge;
    /// <summary>Units of power that a big rocket has collected.</summary>
    public int power;

    public bool canFall;
    /// <summary>True if a walking piece may change places with this one.</summary>
    public bool canBeReplaced;
    /// <summary>True if a virus may replace the piece.</summary>
    public bool infectable;
    /// <summary>True if a special piece can be combined with its neighbours.</summary>
    public bool activatable = true;
    /// <summary>Number of pieces in its group. For cubes it decides which special piece a tap creates.</summary>
    public int groupSize;
    /// <summary>Value of <see cref="groupSize"/> for a piece that has started to fall: its new group isn't known yet.</summary>
    public const int UnknownGroup = -1;
    /// <summary>Kind of group that the piece can still join. Used only while groups are searched.</summary>
    public GroupCellKind groupKind;
    /// <summary>Kind, cell and movement of the piece at the last search for groups.</summary>
    public Standing standing;
    public bool movedThisMove;
    /// <summary>True if a chain explosion already includes this part of a wall.</summary>
    public bool exploded;

    /// <summary>Applies the traits that decide whether the piece falls and which hits it takes.</summary>
    public void Apply(PieceTraits traits) => (canFall, takesDirectHits, takesSideHits) =
        (traits.HasFlag(PieceTraits.Falls), traits.HasFlag(PieceTraits.DirectHits), traits.HasFlag(PieceTraits.SideHits));

    /// <summary>List of slot colours that this kind of piece uses, or null for kinds without coloured slots.</summary>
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

    /// <summary>Returns a random slot that still has a colour, or −1.</summary>
    public int PickRandomColorSlot()
    {
        var slots = ColoursLeft!;
        var left = slots.Count(static colour => colour.IsOfCubes);
        if (left == 0) return -1;
        var skip = Dice.Game.Below(left);
        return slots.FindIndex(colour => colour.IsOfCubes && skip-- == 0);
    }

    /// <summary>Returns the slot that a blast empties, or −1.</summary>
    public int PickColorSlot() =>
        Kind.ColourOrder == ColourOrder.Mixed ? PickRandomColorSlot() : ColoursLeft!.Count > 0 ? 0 : -1;

    /// <summary>Returns the slot that a cube of this colour empties, or −1.</summary>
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

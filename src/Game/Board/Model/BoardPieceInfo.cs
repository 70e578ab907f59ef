using System.Numerics;
namespace Cubegrove.Game.Board;

/// <summary>
/// What the rules know of one piece. What a kind of piece starts with stands in <see cref="PieceKinds"/>;
/// hits may change it for the single piece.
/// </summary>
public sealed class BoardPieceInfo
{
    /// <summary>Its place among the pieces of the board.</summary>
    public int index;
    /// <summary>The fall path it is on, or −1; the step of it where it will rest; the step it has reached, negative above the board.</summary>
    public int pathIndex = -1, pathTarget, pathStep;
    /// <summary>Its cell; of a large piece the lower-left one.</summary>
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
    /// <summary>A time bomb's moves that are left.</summary>
    public int counter;
    public ERocketType rocketType;
    /// <summary>Hits that it still takes. An ice breaker covers one cell more than that.</summary>
    public int layers;
    public int size = 1;

    /// <summary>When a goal counts the piece, and when it scores.</summary>
    public PieceHitMode hitMode, scoreMode;
    public int score;
    public bool takesDirectHits, takesSideHits;
    /// <summary>The step of the last hit, with the guard added: it takes the next one only after it.</summary>
    public int lastHitFrame;
    public int hitGuardFrames;
    public bool hitThisMove;
    /// <summary>Which slot of a piece with several empties next.</summary>
    public int slotCursor;
    /// <summary>Off where the piece plays its own end and then goes by itself.</summary>
    public bool destroyObjectOnRemove = true;

    // colours that are still to be struck
    public readonly List<EColorType> windmillColors = [], huoJianColors = [], dieHanTaColors = [], paintBoxColors = [], nuclearColors = [];
    /// <summary>A machine that gives its bread or cake with the next hit.</summary>
    public bool hasBread, hasCake;
    /// <summary>The hits since the last move without one: a cannon shoots so many bubbles.</summary>
    public int charge;
    /// <summary>The power that a big rocket has collected.</summary>
    public int power;

    public bool canFall;
    /// <summary>A piece that walks may take its cell.</summary>
    public bool canBeReplaced;
    /// <summary>A virus may take its place.</summary>
    public bool infectable;
    /// <summary>A special piece joins the search for groups.</summary>
    public bool activatable = true;
    /// <summary>How many cubes its group has: what a tap would make of them.</summary>
    public int groupSize;
    /// <summary>The size of a group that isn't known, since the piece still falls.</summary>
    public const int UnknownGroup = -1;
    /// <summary>What it can stand together with, during a search for groups.</summary>
    public GroupCellKind groupKind;
    /// <summary>At the last search.</summary>
    public Standing standing;
    public bool movedThisMove;
    /// <summary>Already taken by the wave that runs through its wall.</summary>
    public bool exploded;

    /// <summary>Whether it falls and which hits it takes: at first, and after a hit that changes it.</summary>
    public void Take(PieceTraits traits) => (canFall, takesDirectHits, takesSideHits) =
        (traits.HasFlag(PieceTraits.Falls), traits.HasFlag(PieceTraits.DirectHits), traits.HasFlag(PieceTraits.SideHits));

    /// <summary>That one of the lists which belongs to its kind; none for a kind without.</summary>
    public List<EColorType>? ColoursLeft => type switch
    {
        EItemType.windmill => windmillColors,
        EItemType.huoJian => huoJianColors,
        EItemType.dieHanTa => dieHanTaColors,
        EItemType.paint_box => paintBoxColors,
        EItemType.nuclear_device => nuclearColors,
        _ => null,
    };

    /// <summary>The middle of the piece, in board units.</summary>
    public Vector2 GetLocalPosition() => GamePlay.CentreOf(x, y, size);

    /// <summary>One of the slots that still hold a cube's colour, or −1.</summary>
    public int PickRandomColorSlot()
    {
        var slots = ColoursLeft!;
        var left = slots.Count(static colour => colour.IsOfCubes);
        if (left == 0) return -1;
        var skip = Dice.Game.Below(left);
        return slots.FindIndex(colour => colour.IsOfCubes && skip-- == 0);
    }

    /// <summary>The slot that a blast empties, or −1.</summary>
    public int PickColorSlot() =>
        Kind.ColourOrder == ColourOrder.Mixed ? PickRandomColorSlot() : ColoursLeft!.Count > 0 ? 0 : -1;

    /// <summary>The slot that a cube of this colour empties, or −1.</summary>
    public int FindColorSlot(EColorType colour)
    {
        var slot = ColoursLeft!.IndexOf(colour);
        return slot > 0 && Kind.ColourOrder == ColourOrder.OneByOne ? -1 : slot;
    }

    /// <summary>Empties a slot, and gives the colour that was in it.</summary>
    public EColorType StrikeColor(int slot)
    {
        var colour = ColoursLeft![slot];
        if (Kind.KeepsSlots) ColoursLeft[slot] = EColorType.none;
        else ColoursLeft.RemoveAt(slot);
        return colour;
    }
}

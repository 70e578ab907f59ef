namespace Cubegrove.Game.Board;

/// <summary>
/// Properties of a kind of piece: a row of the table in <see cref="PieceKinds"/>. Properties that a row doesn't name have default values.
/// </summary>
public sealed record PieceKind(EItemType Type, string Code, PieceTraits Traits = PieceTraits.None, int Score = 0)
{
    public bool Has(PieceTraits trait) => (Traits & trait) != 0;

    /// <summary>True for kinds that can stand on a board; false for layers, goals and combinations.</summary>
    public bool IsPiece => Code != "" || Type == EItemType.cube;

    /// <summary>True if launchers that help to reach a goal of this kind may aim at the pieces themselves.</summary>
    public bool IsAimedAt => Has(PieceTraits.DirectHits) && !Has(PieceTraits.NoTarget);

    /// <summary>Width and height in cells, unless the level sets another size.</summary>
    public byte Size { get; init; } = 1;
    /// <summary>Hits until the piece is destroyed, unless the level sets another number.</summary>
    public byte Layers { get; init; } = 1;

    /// <summary>
    /// Steps after a hit in which the piece ignores further hits. 0 allows one hit per step, −1 any number of hits.
    /// </summary>
    public int HitGuard { get; init; }
    /// <summary>When the piece counts for a goal.</summary>
    public PieceHitMode HitMode { get; init; }
    /// <summary>When the piece adds to the score.</summary>
    public PieceHitMode ScoreMode { get; init; }
    /// <summary>Set for pieces with slots: goals count each slot, and each hit scores.</summary>
    public bool BySlot { init => (HitMode, ScoreMode) = value ? (PieceHitMode.special, PieceHitMode.hit) : default; }
    /// <summary>True if the element shows the end of the piece itself and then removes itself.</summary>
    public bool EndsItself { get; init; }
    /// <summary>Number of slots that count for goals when a blast empties them: those with an index below this value.</summary>
    public int SlotsForBlasts { get; init; } = int.MaxValue;
    /// <summary>Colours of the slots at the start.</summary>
    public EColorType[] Colours { get; init; } = [];
    public ColourOrder ColourOrder { get; init; }
    /// <summary>True if emptied slots stay in the list without a colour; otherwise they are removed from it.</summary>
    public bool KeepsSlots { get; init; }

    /// <summary>Traits after the first hit, if they change.</summary>
    public PieceTraits? Hurt { get; init; }
    /// <summary>Traits with one hit left, if they change.</summary>
    public PieceTraits? Last { get; init; }

    /// <summary>Kind that goals name for this piece.</summary>
    public EItemType Goal { get; init; } = Type;
    public GoalColour GoalColour { get; init; }
    /// <summary>Name of the picture for a goal of this kind.</summary>
    public string Icon { get; init; } = "";
    /// <summary>Name of the picture for a goal that accepts any colour, if it differs.</summary>
    public string? IconOfAnyColour { get; init; }

    /// <summary>Returns the traits of a piece after a hit, or null if they don't change.</summary>
    public PieceTraits? After(int layersLeft) => layersLeft == 1 ? Last ?? Hurt : Hurt;

    /// <summary>Returns the kind and colour of the goal for which a piece of this colour counts.</summary>
    public (EItemType Type, EColorType Colour) GoalOf(EColorType colour) => (Goal, GoalColour switch
    {
        GoalColour.Any => EColorType.autoMax,
        GoalColour.Colourless => EColorType.none,
        GoalColour.AnyIfColoured when colour != EColorType.none => EColorType.autoMax,
        _ => colour,
    });

    /// <summary>Returns true if pieces exist that count for a goal of this kind and colour.</summary>
    public bool HasGoal(EColorType colour) => Goal == Type && (Type == EItemType.cube ? colour.IsOfCubes : colour switch
    {
        EColorType.none => GoalColour != GoalColour.Any,
        EColorType.autoMax => GoalColour is GoalColour.Any or GoalColour.AnyIfColoured,
        _ => false,
    });
}

[Flags]
public enum PieceTraits
{
    None = 0,
    Falls = 1,
    /// <summary>A walking piece may change places with it.</summary>
    GivesWay = 2,
    /// <summary>A virus may replace it.</summary>
    Infectable = 4,
    /// <summary>Special pieces and boosters can hit it.</summary>
    DirectHits = 8,
    /// <summary>A cube that is removed beside it hits it.</summary>
    SideHits = 16,
    /// <summary>Every hit removes a single layer, whatever its strength.</summary>
    LayerByLayer = 32,
    /// <summary>Hits count only while it is open.</summary>
    HitsWhileOpen = 64,
    /// <summary>Hits trigger it instead of destroying it.</summary>
    Machine = 128,
    /// <summary>Launched bubbles and grass don't target its cell.</summary>
    MissileProof = 256,
    /// <summary>Collected when it reaches the end of its fall path.</summary>
    Arrives = 512,
    /// <summary>Moves to a neighbouring cell after a move of the player.</summary>
    Walks = 1024,
    /// <summary>Launchers never aim at it.</summary>
    NoTarget = 2048,
}

/// <summary>Colour that a goal must have to count a piece: the colour of the piece, "any colour", or none.</summary>
public enum GoalColour { Own, Any, AnyIfColoured, Colourless }

/// <summary>Order in which hits empty the coloured slots of a piece.</summary>
public enum ColourOrder
{
    /// <summary>Blasts empty a random slot, cubes one of their colour.</summary>
    Mixed,
    /// <summary>Blasts empty the first slot, cubes one of their colour.</summary>
    BlastsTakeFirst,
    /// <summary>Only the first slot can be emptied: by blasts, and by cubes of its colour.</summary>
    OneByOne,
}

public enum PieceHitMode
{
    /// <summary>When the piece is destroyed.</summary>
    destroy,
    /// <summary>With every hit.</summary>
    hit,
    /// <summary>According to special rules for the kind, such as for each emptied slot.</summary>
    special,
}

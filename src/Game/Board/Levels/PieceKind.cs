namespace Cubegrove.Game.Board;

/// <summary>Properties of a kind of piece. <see cref="PieceKinds"/> lists all kinds.</summary>
/// <param name="Code">Two letters that stand for the kind in level texts. Empty for cubes, and for kinds that can't be in a level.</param>
public sealed record PieceKind(EItemType Type, string Code, PieceTraits Traits = PieceTraits.None, int Score = 0)
{
    public bool Has(PieceTraits trait) => (Traits & trait) != 0;

    /// <summary>True for kinds that can be on a board. False for layers, for things that only goals name, and for combinations.</summary>
    public bool IsPiece => Code != "" || Type == EItemType.cube;

    /// <summary>True if rockets and other projectiles can aim at pieces of this kind when a goal needs them.</summary>
    public bool IsLauncherTarget => Has(PieceTraits.DirectHits) && !Has(PieceTraits.NeverTargeted);

    /// <summary>Width and height in cells, unless the level sets another size.</summary>
    public byte Size { get; init; } = 1;
    /// <summary>Hits until the piece is destroyed, unless the level sets another number.</summary>
    public byte Layers { get; init; } = 1;

    /// <summary>Number of steps after a hit in which the piece ignores further hits. 0 allows one hit per step, −1 any number.</summary>
    public int HitGuard { get; init; }
    /// <summary>When the piece counts for a goal.</summary>
    public PieceHitMode HitMode { get; init; }
    /// <summary>When the piece adds to the score.</summary>
    public PieceHitMode ScoreMode { get; init; }
    /// <summary>True for kinds that hold several items in slots. Each item counts for a goal, and each hit adds to the score.</summary>
    public bool CountsSlots { init => (HitMode, ScoreMode) = value ? (PieceHitMode.special, PieceHitMode.hit) : default; }
    /// <summary>True if the element plays an animation after the last hit and then removes itself.</summary>
    public bool RemovesItself { get; init; }
    /// <summary>Slots from this index on don't count for goals if a blast empties them.</summary>
    public int SlotsForBlasts { get; init; } = int.MaxValue;
    /// <summary>Colours of the slots at the start.</summary>
    public EColorType[] Colours { get; init; } = [];
    public ColourOrder ColourOrder { get; init; }
    /// <summary>True if an emptied slot stays in the list of colours, as none; false if it is removed from the list.</summary>
    public bool KeepsSlots { get; init; }

    /// <summary>Traits after the first hit. Null if they don't change.</summary>
    public PieceTraits? AfterFirstHit { get; init; }
    /// <summary>Traits when only one more hit is needed. Null if they don't change.</summary>
    public PieceTraits? WithOneHitLeft { get; init; }

    /// <summary>
    /// Kind of the goal for which the piece counts, if it isn't the same: large pandas count for small ones, for example.
    /// </summary>
    public EItemType Goal { get; init; } = Type;
    public GoalColour GoalColour { get; init; }
    /// <summary>Name of the picture for a goal of this kind.</summary>
    public string Icon { get; init; } = "";
    /// <summary>Name of the picture for a goal that accepts any colour. Null if it is the same.</summary>
    public string? IconOfAnyColour { get; init; }

    /// <summary>Returns the traits of a piece after a hit, or null if they don't change.</summary>
    public PieceTraits? TraitsAfterHit(int layersLeft) => layersLeft == 1 ? WithOneHitLeft ?? AfterFirstHit : AfterFirstHit;

    /// <summary>Returns kind and colour of the goal for which a piece counts.</summary>
    /// <param name="colour">Colour of the piece.</param>
    public (EItemType Type, EColorType Colour) GoalOf(EColorType colour) => (Goal, GoalColour switch
    {
        GoalColour.Any => EColorType.autoMax,
        GoalColour.Colourless => EColorType.none,
        GoalColour.AnyIfColoured when colour != EColorType.none => EColorType.autoMax,
        _ => colour,
    });

    /// <summary>Returns true if any piece can count for a goal of this kind and colour.</summary>
    public bool HasGoal(EColorType colour) => Goal == Type && (Type == EItemType.cube ? colour.IsCubeColour : colour switch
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
    Swappable = 2,
    /// <summary>A virus may replace it.</summary>
    Infectable = 4,
    /// <summary>Blasts, missiles and boosters can hit it.</summary>
    DirectHits = 8,
    /// <summary>Cubes that are removed beside it hit it.</summary>
    SideHits = 16,
    /// <summary>Even a strong hit removes only one layer.</summary>
    LayerByLayer = 32,
    /// <summary>Hits have no effect while it is closed.</summary>
    HitsWhileOpen = 64,
    /// <summary>Hits make it work instead of damaging it.</summary>
    Machine = 128,
    /// <summary>It is never removed. Launched bubbles and grass don't target its cell.</summary>
    Permanent = 256,
    /// <summary>Collected when it reaches the end of its fall path.</summary>
    Arrives = 512,
    /// <summary>Moves to a neighbouring cell after a move of the player.</summary>
    Walks = 1024,
    /// <summary>Rockets and other projectiles never aim at it, even if a goal needs it.</summary>
    NeverTargeted = 2048,
}

/// <summary>
/// Colour of the goal for which a piece counts: the colour of the piece, any colour, any colour unless the piece has none, or no colour.
/// </summary>
public enum GoalColour { Own, Any, AnyIfColoured, Colourless }

/// <summary>Order in which hits empty the coloured slots of a piece.</summary>
public enum ColourOrder
{
    /// <summary>Blasts empty a random slot, cubes one of their colour.</summary>
    Mixed,
    /// <summary>Blasts empty the first slot, cubes one of their colour.</summary>
    BlastsTakeFirst,
    /// <summary>Only the first slot can be emptied, by blasts or by cubes of its colour.</summary>
    OneByOne,
}

/// <summary>When a piece counts for a goal or adds to the score.</summary>
public enum PieceHitMode
{
    /// <summary>When the piece is destroyed.</summary>
    destroy,
    /// <summary>With every hit.</summary>
    hit,
    /// <summary>According to the rules of its kind, for example for each emptied slot.</summary>
    special,
}

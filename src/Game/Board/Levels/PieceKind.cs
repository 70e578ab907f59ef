namespace Cubegrove.Game.Board;

/// <summary>
/// What the rules know of a kind of piece. <see cref="PieceKinds"/> is the table; a column that a row leaves out has its usual value.
/// </summary>
public sealed record PieceKind(EItemType Type, string Code, PieceTraits Traits = PieceTraits.None, int Score = 0)
{
    public bool Has(PieceTraits trait) => (Traits & trait) != 0;

    /// <summary>It stands on a board; the others are layers, goals and combinations.</summary>
    public bool IsPiece => Code != "" || Type == EItemType.cube;

    /// <summary>A launcher that helps a goal of this kind may aim at the pieces themselves.</summary>
    public bool IsAimedAt => Has(PieceTraits.DirectHits) && !Has(PieceTraits.NoTarget);

    /// <summary>Cells in width and height, and the hits it takes, unless a level says otherwise.</summary>
    public byte Size { get; init; } = 1;
    public byte Layers { get; init; } = 1;

    /// <summary>Steps after a hit in which it takes no other: 0, only that step; −1, it takes every hit.</summary>
    public int HitGuard { get; init; }
    /// <summary>When a goal counts the piece, and when it scores.</summary>
    public PieceHitMode HitMode { get; init; }
    public PieceHitMode ScoreMode { get; init; }
    /// <summary>It has slots that goals count one by one; each hit scores.</summary>
    public bool BySlot { init => (HitMode, ScoreMode) = value ? (PieceHitMode.special, PieceHitMode.hit) : default; }
    /// <summary>It plays its own end and then goes by itself.</summary>
    public bool EndsItself { get; init; }
    /// <summary>Its slots that blasts count for goals: only the last ones of some.</summary>
    public int SlotsForBlasts { get; init; } = int.MaxValue;
    /// <summary>The colours to strike it with, and in which order they go.</summary>
    public EColorType[] Colours { get; init; } = [];
    public ColourOrder ColourOrder { get; init; }
    /// <summary>The slot of a colour that was struck stays, empty.</summary>
    public bool KeepsSlots { get; init; }

    /// <summary>Its traits once it has survived a hit, and with one hit left, where they change.</summary>
    public PieceTraits? Hurt { get; init; }
    public PieceTraits? Last { get; init; }

    /// <summary>The kind that goals count it as.</summary>
    public EItemType Goal { get; init; } = Type;
    public GoalColour GoalColour { get; init; }
    /// <summary>The picture of a goal of this kind, and the one for any colour.</summary>
    public string Icon { get; init; } = "";
    public string? IconOfAnyColour { get; init; }

    /// <summary>The traits of a piece that a hit has left with so many layers; none where they stay.</summary>
    public PieceTraits? After(int layersLeft) => layersLeft == 1 ? Last ?? Hurt : Hurt;

    /// <summary>The goal for which a piece of this colour counts.</summary>
    public (EItemType Type, EColorType Colour) GoalOf(EColorType colour) => (Goal, GoalColour switch
    {
        GoalColour.Any => EColorType.autoMax,
        GoalColour.Colourless => EColorType.none,
        GoalColour.AnyIfColoured when colour != EColorType.none => EColorType.autoMax,
        _ => colour,
    });

    /// <summary>Something counts for a goal of this kind that names such a colour.</summary>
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
    /// <summary>A walking piece may take its place.</summary>
    GivesWay = 2,
    /// <summary>A virus may.</summary>
    Infectable = 4,
    /// <summary>Blasts of special pieces and boosters hit it.</summary>
    DirectHits = 8,
    /// <summary>A cube that goes beside it does.</summary>
    SideHits = 16,
    /// <summary>However strong a hit is, it takes one layer.</summary>
    LayerByLayer = 32,
    /// <summary>It takes hits only while it is open.</summary>
    HitsWhileOpen = 64,
    /// <summary>Each hit makes it work, none destroys it.</summary>
    Machine = 128,
    /// <summary>Bubbles and grass never fly to its cell.</summary>
    MissileProof = 256,
    /// <summary>It is collected at the end of its path.</summary>
    Arrives = 512,
    /// <summary>After a move it may go to a neighbouring cell.</summary>
    Walks = 1024,
    /// <summary>Nothing that helps a goal aims at it.</summary>
    NoTarget = 2048,
}

/// <summary>Which colour a goal must have to count a piece: that of the piece, "any", or none.</summary>
public enum GoalColour { Own, Any, AnyIfColoured, Colourless }

/// <summary>Blasts take any colour of a piece or its first one; a cube takes its own colour, or only if that is the first.</summary>
public enum ColourOrder { Mixed, BlastsTakeFirst, OneByOne }

public enum PieceHitMode
{
    /// <summary>When the piece is destroyed.</summary>
    destroy,
    /// <summary>With every hit.</summary>
    hit,
    /// <summary>As the rules of its kind say.</summary>
    special,
}

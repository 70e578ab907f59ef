namespace Cubegrove.Game.Editor;

/// <summary>How well somebody plays.</summary>
/// <param name="Overlooks">The share of the possible moves that he doesn't see.</param>
/// <param name="Wavers">How far his feeling for a move is off, in average moves.</param>
/// <param name="Saves">What a special piece is worth to him that he makes, and doesn't fire yet: 0 nothing, 1 all it can do.</param>
/// <param name="LooksAhead">He thinks of the groups that will have formed after the move.</param>
public sealed record Skill(string Name, float Overlooks, float Wavers, float Saves, bool LooksAhead = false)
{
    public static readonly Skill
        Beginner = new("Beginner", Overlooks: .6f, Wavers: 2, Saves: .2f),
        Normal = new("Normal", Overlooks: .3f, Wavers: .8f, Saves: .6f),
        Strong = new("Strong", Overlooks: 0, Wavers: 0, Saves: 1, LooksAhead: true);

    public static readonly IReadOnlyList<Skill> All = [Beginner, Normal, Strong];
}

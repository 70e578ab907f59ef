namespace Cubegrove.Game.Editor;

/// <summary>Skill of a <see cref="Robot"/>.</summary>
/// <param name="Overlooks">Share of the possible moves that the robot does not notice.</param>
/// <param name="Wavers">Largest error when it rates a move, as a multiple of the average move.</param>
/// <param name="Saves">
/// Value that it gives to creating a special piece for later, from 0 (none) to 1 (the full effect of the piece).
/// </param>
/// <param name="LooksAhead">True if it considers the groups that form after the move.</param>
public sealed record Skill(string Name, float Overlooks, float Wavers, float Saves, bool LooksAhead = false)
{
    public static readonly Skill
        Beginner = new("Beginner", Overlooks: .6f, Wavers: 2, Saves: .2f),
        Normal = new("Normal", Overlooks: .3f, Wavers: .8f, Saves: .6f),
        Strong = new("Strong", Overlooks: 0, Wavers: 0, Saves: 1, LooksAhead: true);

    public static readonly IReadOnlyList<Skill> All = [Beginner, Normal, Strong];
}

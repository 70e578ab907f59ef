namespace Cubegrove.Game.Editor;

/// <summary>How well a <see cref="Robot"/> plays.</summary>
/// <param name="MissedMoves">Share of the possible moves that the robot doesn't notice, from 0 to 1.</param>
/// <param name="RatingError">Largest error in the rating of a move, as a multiple of the average rating.</param>
/// <param name="SpecialsValue">
/// Value of a rocket, bomb or colour ball that a move creates: 0 if the robot ignores it, 1 if it expects the full effect.
/// </param>
/// <param name="LooksAhead">True if the robot considers which groups of cubes a move brings together.</param>
public sealed record Skill(string Name, float MissedMoves, float RatingError, float SpecialsValue, bool LooksAhead = false)
{
    public static readonly Skill
        Beginner = new("Beginner", MissedMoves: .6f, RatingError: 2, SpecialsValue: .2f),
        Normal = new("Normal", MissedMoves: .3f, RatingError: .8f, SpecialsValue: .6f),
        Strong = new("Strong", MissedMoves: 0, RatingError: 0, SpecialsValue: 1, LooksAhead: true);

    public static readonly IReadOnlyList<Skill> All = [Beginner, Normal, Strong];
}

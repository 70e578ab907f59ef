namespace Cubegrove.LevelLab;

/// <summary>The result of one game.</summary>
/// <param name="Moves">
/// Number of moves that the goals needed, even if that is more than the level gives; 0 if the automatic player lost or gave
/// up.
/// </param>
/// <param name="Score">Final score; 0 if the moves were not sufficient.</param>
/// <param name="Shuffles">Number of times that the board had no possible move and was shuffled.</param>
/// <param name="Untouched">Number of obstacles and layers left at the end.</param>
/// <param name="Seconds">Time in seconds that a player in a hurry would need for the goals.</param>
/// <param name="Fault">Description of an error in the game, if one occurred.</param>
sealed record Outcome(ulong Seed, int Moves, int Score, int Shuffles, int Untouched, float Seconds, string? Fault);

namespace Cubegrove.LevelLab;

/// <summary>The result of one game.</summary>
/// <param name="Moves">
/// Number of moves until the goals were reached, even if the level gives fewer; 0 if they were never reached.
/// </param>
/// <param name="Score">Final score; 0 if the level's moves were not enough.</param>
/// <param name="Shuffles">Number of times that the board had no possible move and was shuffled.</param>
/// <param name="ObstaclesLeft">Number of obstacles and layers left at the end.</param>
/// <param name="Seconds">Time in seconds that a person in a hurry would need to reach the goals.</param>
/// <param name="Fault">Description of an error in the game, if one occurred.</param>
sealed record Outcome(ulong Seed, int Moves, int Score, int Shuffles, int ObstaclesLeft, float Seconds, string? Fault);

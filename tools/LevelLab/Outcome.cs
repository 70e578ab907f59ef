namespace Cubegrove.LevelLab;

/// <summary>How one game ended.</summary>
/// <param name="Moves">What the goals took, also if the level gives fewer; 0: the robot lost or gave up.</param>
/// <param name="Score">After the firework; 0 if the moves did not suffice.</param>
/// <param name="Shuffles">How often the board had no move left and helped itself.</param>
/// <param name="Untouched">Obstacles and layers that were still there at the end.</param>
/// <param name="Seconds">What the goals took somebody who hurries.</param>
/// <param name="Fault">Something that must never happen.</param>
sealed record Outcome(ulong Seed, int Moves, int Score, int Shuffles, int Untouched, float Seconds, string? Fault);

namespace Cubegrove.LevelLab;

/// <summary>
/// Prints the results as a table, followed by faults: errors in the game, each with a command that repeats the game in which it occurred,
/// and levels that seem impossible.
/// </summary>
static class Report
{
    const int MostFaults = 3;

    /// <returns>The number of faults.</returns>
    public static int Write(List<LevelSource> sources, IReadOnlyList<Skill> players, Dictionary<(LevelData, Skill), List<Outcome>> games)
    {
        var names = string.Concat(players.Select(static skill => $"{skill.Name,9}"));
        Console.WriteLine($"level  moves  {names}   best  left  stars 1 2 3  shuffles  obstacles");
        var faults = new List<string>();
        foreach (var source in sources)
        {
            var level = source.Level;
            var statistics = players.Select(skill => new GameStatistics(level, games[(level, skill)])).ToList();
            // the normal player, or else the only one that has played
            var normal = players.Index().FirstOrDefault(static player => player.Item == Skill.Normal).Index;
            Console.WriteLine(RowOf(source, statistics, forOnePlayer: statistics[normal]));
            foreach (var (skill, player) in players.Zip(statistics))
                foreach (var game in player.Faults)
                    faults.Add($"level {source.Name}, {skill.Name}, seed {game.Seed}: {game.Fault}\n"
                        + $"  dotnet run --project src/Desktop -- {skill.Name}Plays {source.Number} {game.Seed}");
            // gold levels have no number to reach
            var hasNumber = LevelLines.ParseGoals(level.goalsText).Exists(static goal => goal.required > 0);
            if (hasNumber && statistics.TrueForAll(static player => player.BestMoves == int.MaxValue))
                faults.Add($"level {source.Name}: hardly any game reaches the goals. Is that possible?");
        }
        foreach (var fault in faults.Take(MostFaults)) Console.WriteLine(fault);
        if (faults.Count > MostFaults) Console.WriteLine($"… and {faults.Count - MostFaults} more faults");
        return faults.Count;
    }

    /// <param name="forOnePlayer">Statistics for the columns that show only one player.</param>
    static string RowOf(LevelSource source, List<GameStatistics> statistics, GameStatistics forOnePlayer)
    {
        var level = source.Level;
        var results = statistics.Select(player => level.moves > 0 ? $"{100 * player.ShareWon(),7:0} %" : $"{player.MedianSeconds,7:0} s");
        var stars = forOnePlayer.Stars(level.score3).Select(static share => $"{100 * share,4:0}");
        return $"{source.Name,5}  {level.moves,5}  {string.Concat(results)}  "
            + $"{(forOnePlayer.BestMoves < int.MaxValue ? forOnePlayer.BestMoves : "–"),5}  {forOnePlayer.MovesLeft,4:0.0}  "
            + $"{string.Concat(stars)}  {forOnePlayer.Shuffles,8:0.0}  {forOnePlayer.ObstaclesLeft,9:0.0}";
    }
}

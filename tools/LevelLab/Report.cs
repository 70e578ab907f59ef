namespace Cubegrove.LevelLab;

/// <summary>Prints the results as a table, followed by the faults that were found, each with a command that repeats it.</summary>
static class Report
{
    const int MostFaults = 3;

    /// <returns>The number of faults.</returns>
    public static int Write(List<LevelSource> sources, IReadOnlyList<Skill> players, Dictionary<(LevelData, Skill), List<Outcome>> games)
    {
        var names = string.Concat(players.Select(static skill => $"{skill.Name,9}"));
        Console.WriteLine($"level  moves  {names}   best  left  stars 1 2 3  shuffles  untouched");
        var faults = new List<string>();
        foreach (var source in sources)
        {
            var level = source.Level;
            var figures = players.Select(skill => new Figures(level, games[(level, skill)])).ToList();
            var normal = players.Index().FirstOrDefault(static player => player.Item == Skill.Normal).Index;     // 0 if he did not play
            Console.WriteLine(RowOf(source, figures, usual: figures[normal]));
            foreach (var (skill, player) in players.Zip(figures))
                foreach (var game in player.Faults)
                    faults.Add($"level {source.Name}, {skill.Name}, seed {game.Seed}: {game.Fault}\n"
                        + $"  dotnet run --project src/Desktop -- {skill.Name}Plays {source.Number} {game.Seed}");
            var canBeWon = LevelLines.ParseGoals(level.goalsText).Exists(static goal => goal.required > 0);      // not for gold levels
            if (canBeWon && figures.TrueForAll(static player => player.BestMoves == int.MaxValue))
                faults.Add($"level {source.Name}: hardly anybody ever meets the goals. Can they be met?");
        }
        foreach (var fault in faults.Take(MostFaults)) Console.WriteLine(fault);
        if (faults.Count > MostFaults) Console.WriteLine($"… and {faults.Count - MostFaults} more faults");
        return faults.Count;
    }

    /// <param name="usual">The figures for the columns that show one player only.</param>
    static string RowOf(LevelSource source, List<Figures> figures, Figures usual)
    {
        var level = source.Level;
        var results = figures.Select(player => level.moves > 0 ? $"{100 * player.ShareWon(),7:0} %" : $"{player.UsualSeconds,7:0} s");
        var stars = usual.Stars(level.score3).Select(static share => $"{100 * share,4:0}");
        return $"{source.Name,5}  {level.moves,5}  {string.Concat(results)}  "
            + $"{(usual.BestMoves < int.MaxValue ? usual.BestMoves : "–"),5}  {usual.MovesLeft,4:0.0}  "
            + $"{string.Concat(stars)}  {usual.Shuffles,8:0.0}  {usual.Untouched,9:0.0}";
    }
}

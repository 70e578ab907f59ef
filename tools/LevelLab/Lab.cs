using System.Collections.Concurrent;
namespace Cubegrove.LevelLab;

/// <summary>Plays many games in parallel, by default on all cores. Results of earlier runs are reused.</summary>
sealed class Lab(Options options)
{
    readonly Archive archive = new();

    /// <summary>Returns the games of each level and player, in the order of their random seeds.</summary>
    /// <param name="share">Share of the usual number of games to play, where fewer are enough.</param>
    public Dictionary<(LevelData, Skill), List<Outcome>> Play(IEnumerable<LevelData> levels, IEnumerable<Skill> players, float share = 1)
    {
        var pairs = from level in levels from skill in players select (level, skill);
        var games = pairs.ToDictionary(pair => pair, pair => options.Again ? [] : archive.Load(pair.level, pair.skill));
        var missing = new ConcurrentQueue<(LevelData Level, Skill Skill, ulong Seed)>(
            from game in games
            from seed in Enumerable.Range(1, (int)MathF.Ceiling(share * options.Games)).Skip(game.Value.Count)
            select (game.Key.level, game.Key.skill, (ulong)seed));
        if (missing.IsEmpty) return games;

        List<Thread> threads = [.. Enumerable.Range(0, Math.Min(options.Threads, missing.Count)).Select(_ => new Thread(Work))];
        threads.ForEach(static thread => thread.Start());
        threads.ForEach(static thread => thread.Join());
        foreach (var ((level, skill), outcomes) in games)
        {
            outcomes.Sort(static (a, b) => a.Seed.CompareTo(b.Seed));
            archive.Save(level, skill, outcomes);
        }
        return games;

        void Work()
        {
            var clock = new SteadyClock(new(2026, 5, 1, 12, 0, 0));
            using var first = new RunningGame(seed: 0, clock, new Store(), Path.Join(AppContext.BaseDirectory, "assets"));
            while (missing.TryDequeue(out var game))
            {
                var outcome = Trial.Play(first, game.Level, game.Skill, game.Seed);
                var played = games[(game.Level, game.Skill)];
                lock (played) played.Add(outcome);
            }
        }
    }
}

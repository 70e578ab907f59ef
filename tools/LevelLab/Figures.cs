namespace Cubegrove.LevelLab;

/// <summary>What many games of one player say about a level.</summary>
sealed class Figures(LevelData level, List<Outcome> games)
{
    readonly List<int> needed = [.. games.Select(static game => game.Moves > 0 ? game.Moves : int.MaxValue).Order()];
    readonly List<Outcome> won = games.FindAll(game => game.Moves > 0 && game.Moves <= level.moves);

    /// <summary>With the moves that the level gives, or with others.</summary>
    public float ShareWon(int moves) => needed.Count(one => one <= moves) / (float)needed.Count;
    public float ShareWon() => ShareWon(level.moves);

    /// <summary>The moves that the best twentieth of the games needs. Of all figures of a robot this one tells best how people will fare.</summary>
    public int BestMoves => needed[needed.Count / 20];

    /// <summary>Against the clock: what half of the games took at most.</summary>
    public float UsualSeconds => games.Select(static game => game.Moves > 0 ? game.Seconds : float.MaxValue).Order().ElementAt(games.Count / 2);

    public float MovesLeft => Average(game => level.moves - game.Moves);
    public float Untouched => Average(static game => game.Untouched);
    public float Shuffles => games.Average(static game => (float)game.Shuffles);

    float Average(Func<Outcome, float> figure) => won.Select(figure).DefaultIfEmpty().Average();

    /// <summary>The shares of the won games that bring one, two and three stars.</summary>
    public float[] Stars(int fullScore)
    {
        var stars = new float[3];
        foreach (var game in won) stars[Math.Max(1, GameUtils.StarsFromRatio(game.Score / (float)fullScore)) - 1] += 1f / won.Count;
        return stars;
    }

    public IEnumerable<int> Scores => won.Select(static game => game.Score);
    public IEnumerable<Outcome> Faults => games.Where(static game => game.Fault != null);
}

namespace Cubegrove.LevelLab;

/// <summary>Statistics of the games that an automatic player has played of one level.</summary>
sealed class GameStatistics(LevelData level, List<Outcome> games)
{
    /// <summary>Number of moves that each game needed, in ascending order.</summary>
    readonly List<int> needed = [.. games.Select(static game => game.Moves > 0 ? game.Moves : int.MaxValue).Order()];
    readonly List<Outcome> won = games.FindAll(game => game.Moves > 0 && game.Moves <= level.moves);

    /// <summary>Returns the share of the games that would be won with a number of moves; by default the level's own.</summary>
    public float ShareWon(int moves) => needed.Count(one => one <= moves) / (float)needed.Count;
    public float ShareWon() => ShareWon(level.moves);

    /// <summary>Number of moves that the best 5 percent of the games needed. It predicts best how people will do.</summary>
    public int BestMoves => needed[needed.Count / 20];

    /// <summary>Median time of the games in seconds, for levels with a time limit.</summary>
    public float MedianSeconds =>
        games.Select(static game => game.Moves > 0 ? game.Seconds : float.MaxValue).Order().ElementAt(games.Count / 2);

    public float MovesLeft => Average(game => level.moves - game.Moves);
    public float ObstaclesLeft => Average(static game => game.ObstaclesLeft);
    public float Shuffles => games.Average(static game => (float)game.Shuffles);

    float Average(Func<Outcome, float> value) => won.Select(value).DefaultIfEmpty().Average();

    /// <summary>Returns the shares of the won games that give one, two and three stars.</summary>
    public float[] Stars(int fullScore)
    {
        var stars = new float[3];
        foreach (var game in won) stars[Math.Max(1, GameUtils.StarsFromRatio(game.Score / (float)fullScore)) - 1] += 1f / won.Count;
        return stars;
    }

    public IEnumerable<int> Scores => won.Select(static game => game.Score);
    public IEnumerable<Outcome> Faults => games.Where(static game => game.Fault != null);
}

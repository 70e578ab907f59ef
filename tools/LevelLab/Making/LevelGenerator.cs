using System.Globalization;
namespace Cubegrove.LevelLab.Making;

/// <summary>
/// Generates levels. Automatic players test each draft; a draft with flaws is replaced by another one, and the best is
/// kept.
/// </summary>
sealed class LevelGenerator(Options options)
{
    /// <summary>First generated level; those before were designed by hand.</summary>
    const int First = 101;
    const int GamesPerDraft = 14, MostDrafts = 4;
    /// <summary>Limits for a good number of moves. In shorter games luck decides, longer ones are tedious.</summary>
    const int FewestMoves = 9, ManyMoves = 26;
    /// <summary>Minimum number of cells with more than a cube; fewer make the board look empty.</summary>
    const int FewestPieces = 12;
    /// <summary>Value of FlawsOf up to which a draft is accepted. The number of test games is too small for a stricter limit.</summary>
    const float AcceptedFlaws = .15f;
    /// <summary>Every chapter ends with a hard level, every fifth chapter with a very hard one.</summary>
    const int LevelsPerVeryHardOne = 5 * Chapters.Length;
    /// <summary>Number of losses after which players get an easier version of a hard level.</summary>
    const int Losses = 3;
    /// <summary>
    /// Number of levels before and after the new ones whose drawings are remembered, so that none is repeated soon.
    /// Those of replaced levels are remembered, too.
    /// </summary>
    const int Neighbours = 40;

    readonly LevelComposer composer = new(new(ulong.Parse(options.Levels[0], CultureInfo.InvariantCulture)));

    /// <exception cref="ArgumentException">Some of these levels were designed by hand.</exception>
    public void Generate(List<int> numbers)
    {
        if (numbers.Min() < First) throw new ArgumentException($"Levels before {First} were designed by hand.");
        List<int> hard = [.. numbers.Where(static number => number % Chapters.Length == 0 && !Chapters.IsOfEvent(number))];
        var marked = LevelTable.Difficulties.Read().ConvertAll(static row => row.Level);
        LevelTable.Difficulties.Add(hard.Except(marked).Select(static number => (number, number % LevelsPerVeryHardOne == 0 ? 2 : 1)));
        LevelTable.EasierVersions.Add(hard.Select(static number => (number, Losses)));
        for (var number = numbers.Min() - Neighbours; number <= numbers.Max() + Neighbours; number++)
            composer.Remember(number, LevelSource.TitleOf(number));

        var tuning = new Tuning(new(options with { Games = GamesPerDraft }));
        var best = new Dictionary<int, (LevelSource Draft, float Flaws)>();
        var easing = numbers.ToDictionary(static number => number, static _ => 0);
        for (var round = 1; round <= MostDrafts; round++)
        {
            var open = numbers.Where(number => !best.TryGetValue(number, out var one) || one.Flaws > AcceptedFlaws);
            List<LevelSource> drafts = [.. open.Select(number => Draft(number, round, easing[number]))];
            var games = tuning.WriteMoves(drafts);
            foreach (var draft in drafts)
            {
                var flaws = FlawsOf(draft, games(draft, Skill.Normal), games(draft, Skill.Strong), tuning.MinWonFor(draft));
                if (!best.TryGetValue(draft.Number, out var other) || flaws < other.Flaws) best[draft.Number] = (draft, flaws);
                easing[draft.Number] += draft.Level.moves < FewestMoves ? -1 : 1;
            }
        }
        foreach (var (draft, _) in best.Values) draft.Publish();
        foreach (var number in hard) options.Levels.Add(WriteEasierLevel(number));
    }

    LevelSource Draft(int number, int round, int easing)
    {
        var folder = Directory.CreateDirectory(Path.Join(LevelSource.Root, $"out/drafts/{round}")).FullName;
        var file = Path.Join(folder, LevelSource.FileName($"{number:0000}"));
        File.WriteAllText(file, composer.Compose(number, Chapters.PlanFor(number), easing));
        return new(file);
    }

    /// <summary>
    /// Rates the flaws of a draft: it is won too rarely, strong players win less often than normal ones, the board must be shuffled, it
    /// needs too few or too many moves, or it has too few pieces.
    /// </summary>
    static float FlawsOf(LevelSource draft, GameStatistics normal, GameStatistics strong, float minWon)
    {
        var moves = draft.Level.moves;
        return 2 * Math.Max(0, minWon - normal.ShareWon(moves))
            + Math.Max(0, normal.ShareWon(moves) - strong.ShareWon(moves))
            + normal.Shuffles
            + .2f * Math.Max(0, FewestMoves - moves)
            + .05f * Math.Max(0, moves - ManyMoves)
            + .03f * Math.Max(0, FewestPieces - PiecesOf(draft))
            + (normal.Faults.Any() || strong.Faults.Any() ? 100 : 0);
    }

    /// <summary>Returns the number of cells with more than a cube. Easy levels always have enough, since they show a picture.</summary>
    static int PiecesOf(LevelSource draft)
    {
        if (Chapters.PlanFor(draft.Number).IsEasy) return FewestPieces;
        return draft.Level.cells.Where(IsMoreThanCube).Sum(static cell => Math.Max(1, cell.size * cell.size));
    }

    static bool IsMoreThanCube(LevelCellData cell) =>
        cell.itemType != EItemType.cube || cell.bubble + cell.cage + cell.chains + cell.grass + cell.chainNet > 0;

    /// <summary>Writes the easier version of a hard level and returns its name.</summary>
    static string WriteEasierLevel(int number)
    {
        var name = $"{number:0000}_{Losses}";
        File.WriteAllText(LevelSource.FileOf(name), $"""
            # Easier version for players who have lost this level three times.
            like: {Path.GetFileNameWithoutExtension(LevelSource.FileName($"{number:0000}"))}
            moves: 20
            score: 3000

            """);
        return name;
    }
}

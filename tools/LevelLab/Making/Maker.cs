using System.Globalization;
namespace Cubegrove.LevelLab.Making;

/// <summary>Makes levels. The robots play each draft; where it has flaws there is another one, and the best stays.</summary>
sealed class Maker(Options options)
{
    /// <summary>Those before are made by hand.</summary>
    const int First = 101;
    const int GamesOfADraft = 14, MostDrafts = 4;
    /// <summary>Fewer leave it to luck, more are work.</summary>
    const int FewestMoves = 9, ManyMoves = 26;
    /// <summary>Fewer cells with something else than a bare cube in them look empty.</summary>
    const int FewestPieces = 12;
    /// <summary>A few games can't tell more.</summary>
    const float Tolerable = .15f;
    /// <summary>The last level of a chapter is hard, that of every fifth very hard. Whoever has lost it that often gets an easier one.</summary>
    const int VeryHard = 5 * Chapters.Length, Losses = 3;
    /// <summary>What so many levels before and after show is not shown again; nor what is there now, since whoever makes a level anew wants another one.</summary>
    const int Around = 40;

    readonly Composer composer = new(new(ulong.Parse(options.Levels[0], CultureInfo.InvariantCulture)));

    /// <exception cref="ArgumentException">Some of these levels are made by hand.</exception>
    public void Make(List<int> numbers)
    {
        if (numbers.Min() < First) throw new ArgumentException($"Levels before {First} are made by hand.");
        List<int> hard = [.. numbers.Where(static number => number % Chapters.Length == 0 && !Chapters.IsOfEvent(number))];
        Note("hardtxt", hard, static number => number % VeryHard == 0 ? 2 : 1);
        Note("revisetxt", hard, static _ => Losses);
        for (var number = numbers.Min() - Around; number <= numbers.Max() + Around; number++) composer.Remember(number, LevelSource.TitleOf(number));

        var tuning = new Tuning(new(options with { Games = GamesOfADraft }));
        var best = new Dictionary<int, (LevelSource Draft, float Flaws)>();
        var lighter = numbers.ToDictionary(static number => number, static _ => 0);
        for (var round = 1; round <= MostDrafts; round++)
        {
            List<LevelSource> drafts = [.. numbers.Where(number => !best.TryGetValue(number, out var one) || one.Flaws > Tolerable).Select(number => Draft(number, round, lighter[number]))];
            var games = tuning.SetMoves(drafts);
            foreach (var draft in drafts)
            {
                var flaws = FlawsOf(draft, games(draft, Skill.Normal), games(draft, Skill.Strong), tuning.LeastFor(draft));
                if (!best.TryGetValue(draft.Number, out var other) || flaws < other.Flaws) best[draft.Number] = (draft, flaws);
                lighter[draft.Number] += draft.Level.moves < FewestMoves ? -1 : 1;
            }
        }
        foreach (var (draft, _) in best.Values) draft.Publish();
        foreach (var number in hard) options.Levels.Add(Relieve(number));
    }

    LevelSource Draft(int number, int round, int lighter)
    {
        var file = Path.Join(Directory.CreateDirectory(Path.Join(LevelSource.Root, $"out/drafts/{round}")).FullName, LevelSource.FileName($"{number:0000}"));
        File.WriteAllText(file, composer.Compose(number, Chapters.WishFor(number), lighter));
        return new(file);
    }

    /// <summary>It should be won often enough, but not at once; skill should help, the board should never lock itself up, and there should be something on it.</summary>
    static float FlawsOf(LevelSource draft, Figures normal, Figures strong, float least)
    {
        var moves = draft.Level.moves;
        return 2 * Math.Max(0, least - normal.ShareWon(moves)) + Math.Max(0, normal.ShareWon(moves) - strong.ShareWon(moves)) + normal.Shuffles
            + .2f * Math.Max(0, FewestMoves - moves) + .05f * Math.Max(0, moves - ManyMoves) + .03f * Math.Max(0, FewestPieces - PiecesOf(draft)) + (normal.Faults.Any() || strong.Faults.Any() ? 100 : 0);
    }

    /// <summary>A breather has its picture.</summary>
    static int PiecesOf(LevelSource draft) =>
        Chapters.WishFor(draft.Number).IsBreather ? FewestPieces : draft.Level.cells.Where(static cell => cell.itemType != EItemType.cube || cell.bubble + cell.cage + cell.chains + cell.grass + cell.chainNet > 0).Sum(static cell => Math.Max(1, cell.size * cell.size));

    static string Relieve(int number)
    {
        var name = $"{number:0000}_{Losses}";
        File.WriteAllText(LevelSource.FileOf(name), $"""
            # For those who have lost it three times.
            like: {Path.GetFileNameWithoutExtension(LevelSource.FileName($"{number:0000}"))}
            moves: 20
            score: 3000

            """);
        return name;
    }

    /// <summary>A table has a line for each of its levels: the number, and what it says about it.</summary>
    static void Note(string table, List<int> numbers, Func<int, int> what)
    {
        var file = Path.Join(LevelSource.Folder, $"{table}.txt");
        var lines = File.ReadLines(file).ToDictionary(static line => int.Parse(line.Split(',')[0], CultureInfo.InvariantCulture));
        if (numbers.TrueForAll(lines.ContainsKey)) return;
        foreach (var number in numbers) lines[number] = $"{number},{what(number)}";
        File.WriteAllLines(file, lines.OrderBy(static line => line.Key).Select(static line => line.Value));
    }
}

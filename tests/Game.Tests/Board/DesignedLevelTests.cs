using System.Globalization;
using System.Runtime.CompilerServices;
namespace Cubegrove.Game.Tests.Board;

public class DesignedLevelTests
{
    /// <summary>Name of a level of the map. Those of variants and of levels for events are longer.</summary>
    const string MapLevel = "zvq_level_0000";

    static readonly Dictionary<string, string> Files =
        Directory.EnumerateFiles(Folder(), "zvq_level_*.txt", SearchOption.AllDirectories)
            .ToDictionary(static file => Path.GetFileNameWithoutExtension(file));

    public static TheoryData<string> Levels => [.. Files.Keys.Order()];

    static string Folder([CallerFilePath] string here = "") => Path.Join(Path.GetDirectoryName(here), "../../../content/levels");

    static LevelData Read(string name) => LevelText.Read(Files[name]);

    [Theory, MemberData(nameof(Levels))]
    public void Every_shipped_level_is_playable_and_its_goals_match_its_pieces(string name)
    {
        var level = Read(name);
        LevelCheck.EnsurePlayable(LevelFile.Read(LevelFile.Write(level)), LevelFilePaths.IsTimedLevel(name));

        var wrong =
            from goal in LevelLines.ParseGoals(level.goalsText)
            let supply = GoalSupply.Count(level.cells, goal)
            where supply != goal.required || GoalSupply.NeedsAnyColour(goal.itemType) && goal.color != EColorType.autoMax
            select $"{goal.itemType} {goal.color}: {goal.required} of {supply}";
        TestHelpers.AssertNone(wrong);
    }

    /// <summary>Players never reach a level after the last one that the game counts.</summary>
    [Fact]
    public void The_game_counts_all_levels_of_the_map() =>
        Assert.Equal(ProgressManager.LevelCount, Files.Keys.Count(static name => name.Length == MapLevel.Length));

    /// <summary>The game finds the easier versions of levels only by this table.</summary>
    [Fact]
    public void The_table_of_easier_versions_names_all_their_files()
    {
        var listed =
            from line in File.ReadLines(Path.Join(Folder(), "revisetxt.txt"))
            let parts = line.Split(',')
            select $"zvq_level_{parts[0].PadLeft(4, '0')}_{parts[1]}";
        Assert.Equal(listed.Order(), Files.Keys.Where(static name => name.Split('_').Length == 4).Order());
    }

    /// <summary>Whoever loses a level often gets its easier version, on the same board.</summary>
    [Fact]
    public void Easier_versions_give_more_moves_than_their_level() =>
        TestHelpers.AssertNone(
            from name in Files.Keys
            where name.Split('_').Length == 4
            let moves = Read(name).moves
            where moves <= Read(name[..MapLevel.Length]).moves
            select $"{name}: {moves}");

    [Fact]
    public void Writing_and_parsing_a_shipped_level_keeps_it_unchanged() =>
        TestHelpers.AssertNone(
            from name in Files.Keys.AsParallel()
            let level = Read(name)
            where !LevelFile.Write(LevelText.Parse(LevelText.Write(level))).SequenceEqual(LevelFile.Write(level))
            select name);

    /// <summary>Each new kind of piece is explained when it first appears. Each ten levels may introduce at most three of them.</summary>
    [Fact]
    public void No_level_uses_a_piece_before_it_is_explained()
    {
        var lessons = File.ReadLines(Path.Join(Folder(), "guides.tsv")).Skip(1).Select(static line => line.Split('\t')[0].Split(' '))
            .Select(static key => (Level: int.Parse(key[0], CultureInfo.InvariantCulture), Type: Enum.Parse<EItemType>(key[1]))).ToList();
        var levels = Files.Keys.Where(static name => name.Length == MapLevel.Length).Order().AsParallel().AsOrdered()
            .Select(static name => (
                Number: int.Parse(name[^4..], CultureInfo.InvariantCulture),
                Subjects: Read(name).cells.SelectMany(static cell => cell.KindsToExplain).ToHashSet()));
        HashSet<EItemType> known = [EItemType.none, EItemType.cube, EItemType.rocket, EItemType.bomb, EItemType.colorBall];
        var unexplained = new List<string>();
        foreach (var (number, subjects) in levels)
        {
            known.UnionWith(lessons.Where(lesson => lesson.Level == number).Select(static lesson => lesson.Type));
            unexplained.AddRange(subjects.Except(known).Select(type => $"level {number}: {type}"));
        }
        TestHelpers.AssertNone(unexplained);
        TestHelpers.AssertNone(
            from lesson in lessons
            where lesson.Type != EItemType.cube
            group lesson.Type by (lesson.Level - 1) / 10 into ten
            where ten.Count() > 3 && ten.Key < 1000
            select $"after level {10 * ten.Key}: {string.Join(", ", ten)}");
    }

    /// <summary>The guide of a new booster highlights this cube.</summary>
    [Theory]
    [InlineData("zvq_level_0010", 50, 84)]
    [InlineData("zvq_level_0012", 50, 86)]
    [InlineData("zvq_level_0016", 50, 85)]
    public void The_cube_highlighted_by_a_booster_guide_exists_and_is_free(string name, int x, int y)
    {
        var cell = Read(name).cells.Single(cell => (cell.x, cell.y) == (x, y));

        Assert.Equal((EItemType.cube, 0, 0, 0), (cell.itemType, cell.cage, cell.chains, cell.grass));
    }
}

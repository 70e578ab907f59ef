using System.Runtime.CompilerServices;
namespace Cubegrove.Game.Tests.Board;

public class DesignedLevelTests
{
    static readonly Dictionary<string, string> Files =
        Directory.EnumerateFiles(Folder(), "zvq_level_*.txt", SearchOption.AllDirectories).ToDictionary(static file => Path.GetFileNameWithoutExtension(file));

    public static TheoryData<string> Levels => [.. Files.Keys.Order()];

    static string Folder([CallerFilePath] string here = "") => Path.Join(Path.GetDirectoryName(here), "../../../content/levels");

    static LevelData Read(string name) => LevelText.Read(Files[name]);

    static bool IsTimed(string name) => name.StartsWith("zvq_level_21", StringComparison.Ordinal);

    [Theory, MemberData(nameof(Levels))]
    public void Every_level_can_be_won(string name)
    {
        var level = Read(name);
        LevelCheck.Playable(LevelFile.Read(LevelFile.Write(level)), IsTimed(name));

        var wrong =
            from goal in LevelLines.ParseGoals(level.goalsText)
            let supply = GoalSupply.Count(level.cells, goal)
            where supply != goal.required || GoalSupply.NeedsAnyColour(goal.itemType) && goal.color != EColorType.autoMax
            select $"{goal.itemType} {goal.color}: {goal.required} of {supply}";
        Looking.AssertNone(wrong);
    }

    [Fact]
    public void What_is_written_is_read_as_the_same_level() =>
        Looking.AssertNone(
            from name in Files.Keys.AsParallel()
            let level = Read(name)
            where !LevelFile.Write(LevelText.Parse(LevelText.Write(level))).SequenceEqual(LevelFile.Write(level))
            select name);

    /// <summary>There the guide of a new booster lights a cube.</summary>
    [Theory]
    [InlineData("zvq_level_0010", 50, 84)]
    [InlineData("zvq_level_0012", 50, 86)]
    [InlineData("zvq_level_0016", 50, 85)]
    public void A_booster_has_its_first_cube(string name, int x, int y)
    {
        var cell = Read(name).cells.Single(cell => (cell.x, cell.y) == (x, y));

        Assert.Equal((EItemType.cube, 0, 0, 0), (cell.itemType, cell.cage, cell.chains, cell.grass));
    }
}

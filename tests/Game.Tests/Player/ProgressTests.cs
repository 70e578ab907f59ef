using System.Diagnostics;
using System.Text;
using Cubegrove.Game.Editor;
namespace Cubegrove.Game.Tests.Player;

[Collection("designers' folder")]
public sealed class ProgressTests : IDisposable
{
    readonly string file = Path.Combine(Directory.CreateTempSubdirectory().FullName, "saved.db");

    public void Dispose() => Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);

    TestGame Start() => TestGame.Start(store: Store.Open(file, _ => Assert.Fail("The store was damaged.")));

    static ProgressManager Progress => ProgressManager.Instance;
    static int[] Stars => [.. Progress.levels.Take(4).Select(level => level.stars)];

    [Fact]
    public void Progress_merged_from_a_server_is_kept_after_a_restart()
    {
        using (var game = Start())
        {
            Progress.MergeServerLevelStars("0,3,900;1,2,500;2,1,100");
            game.Step();
        }
        using (Start())
        {
            Assert.Equal(3, Progress.currentLevelIndex);
            Assert.Equal([3, 2, 1, 0], Stars);
            Assert.Equal((900, true, false), (Progress.levels[0].bestScore, Progress.levels[3].unlocked, Progress.levels[4].unlocked));
        }
    }

    [Fact]
    public void Invalid_entries_from_a_server_are_logged_and_the_others_merged()
    {
        using var game = Start();
        Progress.UpdateLevelStars(0, 2);
        Progress.UpdateLevelScore(0, 1000);

        Progress.MergeServerLevelStars("0,3,900;one,2,3;1,2;9999,3,1;2,1,50");

        Assert.Equal([3, 0, 1, 0], Stars);
        Assert.Equal(1000, Progress.levels[0].bestScore);
        Assert.Equal(["one,2,3", "1,2"], game.Lines.Where(line => line.StartsWith("The server")).Select(line => line.Split(": ")[1]));
    }

    [Fact]
    public void Stars_and_score_are_replaced_only_by_better_ones_and_remaining_moves_never()
    {
        using var game = Start();
        foreach (var (stars, score, moves) in ((int, int, int)[])[(2, 500, 4), (1, 700, 9)])
        {
            Progress.UpdateLevelStars(5, stars);
            Progress.UpdateLevelScore(5, score);
            Progress.SetSurplusMovesOnce(5, moves);
        }
        Progress.UpdateLevelStars(-1, 3);

        var level = Progress.levels[5];
        Assert.Equal((2, 700, 4, 6), (level.stars, level.bestScore, level.movesLeftRecord, Progress.currentLevelIndex));
        Assert.Equal("0,0,0,0,0,2,0,", game.Running.Store.Get("zvq_KeyGameProgress", ""));
        Assert.Equal("0,0,0,0,0,700,0,", game.Running.Store.Get("zvq_KeyLevelScore_ProgressManager", ""));
        Assert.Equal("-1,-1,-1,-1,-1,4,-1,", game.Running.Store.Get("_KeySurplusMoves_ProgressManager", ""));
        Assert.Equal("""{"Level_0005":"5,2,700"}""", Progress.BuildLevelStarsJson());
    }

    [Theory]
    [InlineData(4, 9, "2,2,2,2,1,0,")]
    [InlineData(4, 20, "3,3,3,3,3,0,")]
    [InlineData(4, 0, "1,1,1,1,1,0,")]
    [InlineData(2_000_000_000, 9, "0,")]                     // no such level
    public void SetProgressWithStars_distributes_the_stars_from_the_first_level_on(int lastPassed, int totalStars, string saved)
    {
        using var game = Start();

        Progress.SetProgressWithStars(lastPassed, totalStars);

        Assert.Equal(saved, game.Running.Store.Get("zvq_KeyGameProgress", ""));
    }

    [Fact]
    public void Level_difficulty_and_variants_are_read_from_tables_beside_the_level_files()
    {
        using var game = Start();
        LevelFilePaths.IsEditorMode = true;
        var folder = LevelFilePaths.GetLevelFileDir();
        Directory.CreateDirectory(folder);
        // begins with a byte order mark, as in files of the level editor
        File.WriteAllText(folder + "revisetxt.txt", "42,3\r\n42,6\nnonsense\n4000,1\n", Encoding.UTF8);
        File.WriteAllText(folder + "hardtxt.txt", "7,5\n9,1");

        Progress.Init();

        Assert.Equal([3, 6], Progress.levels[41].variantThresholds);
        Assert.Equal((LevelDifficulty.veryHard, LevelDifficulty.hard), (Progress.levels[6].difficulty, Progress.levels[8].difficulty));
        Assert.Equal(
            ["zvq_level_0007 1", "zvq_level_0009 2"],
            Progress.BuildHardLevelList().Select(level => $"{level.fileName} {level.displayName}"));

        Progress.CycleLevelDifficulty(8);
        Progress.CycleLevelDifficulty(6);
        Assert.Equal("9,2\r\n", File.ReadAllText(folder + "hardtxt.txt"));
        File.Delete(folder + "revisetxt.txt");
        File.Delete(folder + "hardtxt.txt");
    }

    [Fact]
    public void Loading_and_saving_stays_fast_after_all_levels_are_won()
    {
        using (Start())
        {
            Progress.SetAllStarsThree();
            foreach (var level in Progress.levels) level.bestScore = 123_456;
            Progress.UpdateLevelScore(0, 0);
        }

        var (load, win) = (double.MaxValue, double.MaxValue);   // best of ten runs, because other programs run on the same machine
        for (var times = 0; times < 10; times++)
        {
            using var game = Start();
            var start = Stopwatch.GetTimestamp();
            Assert.Equal(ProgressManager.LevelCount, Progress.currentLevelIndex);
            load = Math.Min(load, Stopwatch.GetElapsedTime(start).TotalMilliseconds);

            game.Step();
            start = Stopwatch.GetTimestamp();
            Progress.UpdateLevelStars(3000, 3);
            Progress.UpdateLevelScore(3000, 200_000 + times);
            Progress.SetSurplusMovesOnce(3000, 5);
            game.Step();
            win = Math.Min(win, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        TestContext.Current.TestOutputHelper?.WriteLine($"loaded in {load:0.0} ms, a won level saved in {win:0.0} ms");
        Assert.InRange(load, 0, 100);                        // both take 3 ms alone, but much longer in parallel with other tests
        Assert.InRange(win, 0, 100);
    }
}

using Cubegrove.Baker.Effects;
using Cubegrove.Baker.Levels;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Baker.Tests;

/// <summary>What the game reads by itself, the build reads first.</summary>
public sealed class GameFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("files").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    string Write(string name, string text)
    {
        var file = Path.Combine(folder, name);
        File.WriteAllText(file, text);
        return file;
    }

    [Fact]
    public void Effects_are_checked_and_handed_on()
    {
        var table = Write("pictures", "fx/star 0 0 0\n");
        var good = Write("a.txt", "burst\n  stars sprite=fx/star n=3\n");
        var output = Path.Combine(folder, "baked");
        Assert.False(EffectBaker.Bake(folder, output, table).Any);
        Assert.Equal(["burst"], new EffectTable(output).Names);

        var bad = Write("b.txt", "burst\n  dust sprite=fx/dust n=3\n");
        var worse = Write("c.txt", "rain\n  drops sprite=fx/star n=many\n");

        Assert.Equal(
            [$"{worse}(2): error FX1: 'many' is no number.", $"{bad}: error FX1: another file has an effect 'burst', too", $"{bad}(2,15): error FX1: no picture is called 'fx/dust'"],
            EffectBaker.Bake(folder, output, table).Lines("FX1"));
    }

    [Fact]
    public void One_bad_level_is_told_and_the_others_are_stored()
    {
        Write("one.txt", "moves: 9\ngoals: cube red 2\nr r\n");
        var bad = Write("two.txt", "moves: 9\ngoals: cube red 2\nr ?\n");
        var output = Path.Combine(folder, "baked");

        var mistake = Assert.Single(LevelBaker.Bake(folder, output).Lines("LEVEL"));

        Assert.StartsWith($"{bad}(3): error LEVEL: ", mistake);
        Assert.Equal(["one.bytes"], Directory.EnumerateFiles(output).Select(Path.GetFileName));
    }
}

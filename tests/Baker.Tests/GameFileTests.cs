using Cubegrove.Baker.Effects;
using Cubegrove.Baker.Levels;
using Cubegrove.Engine.Effects;
using Cubegrove.Game.Board;
namespace Cubegrove.Baker.Tests;

/// <summary>Effects, levels and guides, which the build checks and writes in the form that the game reads.</summary>
public sealed class GameFileTests : SourceTests
{
    [Fact]
    public void Effects_are_checked_and_copied()
    {
        var table = Write("pictures", "fx/star 0 0 0\n");
        var good = Write("a.txt", "burst\n  stars sprite=fx/star n=3\n");
        Assert.False(EffectBaker.Bake(folder, Baked, table).Any);
        Assert.Equal(["burst"], new EffectTable(Baked).Names);

        var bad = Write("b.txt", "burst\n  dust sprite=fx/dust n=3\n");
        var worse = Write("c.txt", "rain\n  drops sprite=fx/star n=many\n");

        Assert.Equal(
            [
                $"{worse}(2): error FX1: 'many' is no number.",
                $"{bad}: error FX1: another file also defines the effect 'burst'",
                $"{bad}(2,15): error FX1: there is no picture 'fx/dust'",
            ],
            EffectBaker.Bake(folder, Baked, table).Lines("FX1"));
    }

    [Fact]
    public void A_faulty_level_is_reported_and_the_others_are_written()
    {
        Write("one.txt", "moves: 9\ngoals: cube red 2\nr r\n");
        var bad = Write("two.txt", "moves: 9\ngoals: cube red 2\nr ?\n");

        var mistake = Assert.Single(LevelBaker.Bake(folder, Baked).Lines("LEVEL"));

        Assert.StartsWith($"{bad}(3): error LEVEL: ", mistake);
        Assert.Equal(["one.bytes"], Directory.EnumerateFiles(Baked).Select(Path.GetFileName));
    }

    [Fact]
    public void A_guide_highlights_the_new_piece_of_its_level()
    {
        Write("zvq_level_0003.txt", "moves: 9\ngoals: cube red 2\nr r bx\nr \"r\" r\n");
        const string head = "key\ten\tzh\tzh-Hant\tfr\tde\tru\tit\tes\tja\tko\n", texts = "\ta\tb\tc\td\te\tf\tg\th\ti\tj\n";
        var guides = Write("guides.tsv", $"{head}3 grass{texts}");
        Assert.False(LevelBaker.Bake(folder, Baked).Any);
        var guide = LevelFile.Decode(File.ReadAllBytes(Path.Combine(Baked, "zvqguide_0003.bytes")));
        // position of the text, number of highlighted cells, and position of the only one
        Assert.Equal([0, 270, 1, 47, 78], Enumerable.Range(0, 5).Select(i => BitConverter.ToInt32(guide, 4 * i)));

        File.WriteAllText(guides, $"{head}3 bubble{texts}");
        Assert.Equal([$"{guides}(2): error LEVEL: there is no bubble in level 3"], LevelBaker.Bake(folder, Baked).Lines("LEVEL"));
    }
}

using System.Numerics;
using Cubegrove.Engine.Effects;
namespace Cubegrove.Engine.Tests;

public sealed class EffectTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;
    readonly TestGame game = TestGame.Start();

    public void Dispose()
    {
        game.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    string Write(string text)
    {
        var file = Path.Combine(folder, "test.txt");
        File.WriteAllText(file, text);
        return file;
    }

    [Theory]
    [InlineData("burst\n  shards n=3", 2, "A layer needs a sprite.")]
    [InlineData("  shards sprite=fx/shard", 1, "A layer needs an effect above it.")]
    [InlineData("burst // big\n\n  shards sprite=fx/shard speed=3..x", 3, "'x' is no number.")]
    [InlineData("burst\n  shards sprite=fx/shard sped=3", 2, "An effect knows no 'sped=3'.")]
    [InlineData("burst\n  a sprite=fx/ring\nburst", 3, "Two effects are called 'burst'.")]
    public void A_mistake_in_an_effect_file_is_reported_with_its_line(string text, int line, string mistake)
    {
        var file = Write(text);

        Assert.Equal($"{file}({line}): error FX1: {mistake}", Assert.Throws<FormatException>(() => EffectFile.Read(file)).Message);
    }

    [Fact]
    public void The_layers_of_an_effect_are_played_at_their_times()
    {
        var layers = EffectFile.Read(Write("""
            burst
              flash  sprite=fx/glow  n=2 life=.1 blend=add tint=$
              smoke  sprite=fx/ring  rate=20 for=.5 at=.2 life=.25
            """))["burst"];
        var world = new World(.01f);
        var effect = new Effect(layers) { Tint = 0xff0000 };
        game.Screen.Add(world);
        game.Step();
        int Seen()
        {
            var list = new DrawList(game.Running.Assets.Letters);
            game.Screen.FillDrawList(list);
            return list.Quads.Length;
        }

        world.Add(effect);
        Assert.Equal(2, Seen());                             // visible from the first frame on
        game.Step(10);
        Assert.Equal(0, Seen());
        game.Step(33);                                       // after a little more than 0.7 s, five of ten rings are left
        Assert.Equal(5, Seen());
        game.Step(16);
        Assert.Equal(0, Seen());
    }

    [Fact]
    public void Particles_left_behind_do_not_move_with_the_effect()
    {
        var layers = EffectFile.Read(Write("trail\n  smoke sprite=fx/glow n=1 life=9 stay=behind"))["trail"];
        var world = new World(.01f);
        var rocket = new Node { Position = new(1, 2) };
        game.Screen.Add(world.Add(rocket.Add(new Effect(layers))));
        game.Step();
        Vector2 Seen()
        {
            var list = new DrawList(game.Running.Assets.Letters);
            game.Screen.FillDrawList(list);
            return Assert.Single(list.Quads.ToArray()).TopLeft;
        }
        var before = Seen();

        (rocket.Position, rocket.Scale, rocket.Turn) = (new(2, -1), new(1.5f), 30);
        game.Step();

        Assert.Equal(0, Vector2.Distance(before, Seen()), tolerance: .01f);
    }
}

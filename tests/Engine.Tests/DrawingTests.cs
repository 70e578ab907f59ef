using System.Numerics;
namespace Cubegrove.Engine.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly RunningGame game = new(seed: 1, new SteadyClock(default), new(), TestGame.AssetFolder);

    public void Dispose() => game.Dispose();

    /// <summary>Draws as the program does: between two steps, when no game is the current one. Returns the number of quads.</summary>
    int DrawFrame()
    {
        game.Step();
        var list = new DrawList(game.Assets.Letters);
        game.Screen.FillDrawList(list);
        return list.Quads.Length;
    }

    [Fact]
    public void A_game_can_be_drawn_while_it_is_not_the_current_one()
    {
        using (game.Enter()) game.Screen.Add(new World(pixelSize: .01f).Add(new Sprite("ui/blank")));

        Assert.Equal(1, DrawFrame());
    }

    [Theory]
    [InlineData(.4f)]
    [InlineData(1)]
    public void A_highlighted_sprite_in_a_dark_world_is_drawn_in_full_brightness(float worldLight)
    {
        using (game.Enter()) game.Screen.Add(new World(.01f) { Light = worldLight }.Add(new Sprite("ui/blank") { Light = 2.5f }));
        game.Step();
        var list = new DrawList(game.Assets.Letters);
        game.Screen.FillDrawList(list);

        Assert.Equal(uint.MaxValue, list.Quads[0].Top);
    }

    sealed class Broken(string where) : Node
    {
        void FailIf(string place)
        {
            if (place == where) throw new InvalidOperationException("Oh");
        }

        protected override Vector2 MeasureContent(Vector2 room) { FailIf("MeasureContent"); return base.MeasureContent(room); }
        protected override void ArrangeContent(Rect room) { FailIf("ArrangeContent"); base.ArrangeContent(room); }
        protected override void DrawSelf(DrawList list) => FailIf("DrawSelf");
        protected override void DrawChildren(DrawList list) { FailIf("DrawChildren"); base.DrawChildren(list); }
    }

    [Theory]
    [InlineData("MeasureContent")]
    [InlineData("ArrangeContent")]
    [InlineData("DrawSelf")]
    [InlineData("DrawChildren")]
    public void A_node_that_fails_in_every_frame_is_logged_once_and_the_others_are_drawn(string where)
    {
        var lines = new List<string>();
        game.Logged = (_, text) => lines.Add(text);
        using (game.Enter()) game.Screen.Add(new Picture("ui/missing"), new Broken(where), new Picture("ui/missing"));

        Assert.Equal([2, 2, 2], [DrawFrame(), DrawFrame(), DrawFrame()]);
        Assert.StartsWith($"Broken.{where} failed: ", Assert.Single(lines));
    }
}

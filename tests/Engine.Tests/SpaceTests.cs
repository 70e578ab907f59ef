using System.Numerics;
namespace Cubegrove.Engine.Tests;

public sealed class SpaceTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly World world = new(pixelSize: .01f);

    public SpaceTests() => game.Screen.Add(world);

    public void Dispose() => game.Dispose();

    /// <summary>Colours of everything drawn, from back to front.</summary>
    uint[] Drawn()
    {
        game.Step();
        var list = new DrawList(game.Running.Assets.Letters);
        game.Screen.FillDrawList(list);
        return [.. list.Quads.ToArray().Select(quad => quad.Top & 0xff)];
    }

    static Sprite Spot(uint red) => new("ui/blank") { Tint = red << 16 };

    [Fact]
    public void Nodes_are_drawn_by_layer_then_order_then_depth()
    {
        var piece = new Node { Order = 3 };
        piece.Add(Spot(5), new Node { Order = 0 }.Add(Spot(1)));
        world.Add(
            new Node { Layer = 1 }.Add(Spot(7)),
            piece,
            new Node { Depth = -.5f }.Add(Spot(4)),
            new Node { Depth = -.2f }.Add(new Node { Depth = -.1f }.Add(Spot(3))),
            new Node { Depth = .1f }.Add(Spot(0)),
            Spot(2));
        game.Screen.Add(new Picture("ui/missing") { Tint = 9 << 16 });

        Assert.Equal([0u, 1, 2, 3, 4, 5, 7, 9], Drawn());
    }

    [Fact]
    public void A_window_covers_a_world_even_if_a_node_of_the_world_has_a_higher_order()
    {
        var window = new Node { Wide = true, Tall = true, BlocksTaps = true, Order = 1 };
        world.Add(new Sheet { Order = 7, Scale = new(.01f) }.Add(new Node { Width = 100, Height = 100, BlocksTaps = true, Name = "pin" }));
        game.Screen.Add(window);
        game.Step();
        var middle = game.Screen.Stage.Size / 2;

        Assert.Same(window, game.Screen.NodeAt(middle));
        window.Active = false;
        Assert.Equal("pin", game.Screen.NodeAt(middle)?.Name);
    }

    /// <summary>
    /// The upper edge of the screen is at 6.4.
    /// Rotated nodes can't be clipped, so a scrolling list shows them as soon as their centre is inside.
    /// </summary>
    [Theory]
    [InlineData(6.5f, false, 1)]
    [InlineData(6.6f, false, 0)]
    [InlineData(6.5f, true, 0)]
    public void A_rotated_node_is_drawn_if_a_part_is_visible_but_in_a_list_only_if_its_centre_is(float height, bool inList, int seen)
    {
        var thing = Spot(1);
        (thing.Turn, thing.Position.Y) = (45, height);
        world.Add(thing);
        if (inList) game.Screen.Add(new Scroll { Wide = true, Height = 1260 }.Add(world));

        Assert.Equal(seen, Drawn().Length);
    }

    [Fact]
    public void The_camera_determines_the_position_of_a_node_on_the_stage()
    {
        var piece = new Node { Position = new(3, 2) };
        var flying = new Node { Floats = true };
        world.Add(piece);
        game.Screen.Add(flying);
        world.Camera.Position = new(3, 1);
        game.Step();

        Assert.Equal(new Vector2(360, 540), piece.OnStage);  // 100 units of the stage per unit of the world
        Assert.Equal(new Vector2(0, 100), flying.PositionOn(piece));
        Assert.Equal(new Vector2(3, 1), piece.PositionOn(flying));

        piece.MoveInto(game.Screen);
        game.Step();
        Assert.Equal(new Vector2(360, 540), piece.OnStage);
        Assert.Equal(new Vector2(100), piece.Scale);
    }

    [Fact]
    public void Text_can_be_drawn_in_a_world()
    {
        var sheet = new Sheet { Position = new(1, 1), Scale = new(.01f) };
        sheet.Add(new Text(new(30, 0xffffff)).Show("+50"));
        world.Add(sheet);
        game.Step();

        Assert.Equal(new Vector2(460, 540), sheet.OnStage);
        Assert.Equal(3, Drawn().Length);
        sheet.Destroy();
        Assert.Empty(Drawn());
    }

    [Fact]
    public void A_node_behind_a_mask_is_drawn_with_the_number_of_the_mask()
    {
        var mask = new Mask { Openings = { new(0, 0, 2, 1) }, Position = new(1, 1) };
        world.Add(mask, new Node { Through = mask }.Add(Spot(1)), Spot(2));
        game.Step();
        var list = new DrawList(game.Running.Assets.Letters);
        game.Screen.FillDrawList(list);

        Assert.Equal([1, 0], list.Quads.ToArray().Select(quad => quad.Mask));
        var opening = Assert.Single(list.Openings).Opening;
        Assert.Equal((new Vector2(460, 440), new Vector2(660, 540)), (opening.TopLeft, opening.BottomRight));
    }

    [Fact]
    public void A_snapshot_keeps_showing_a_destroyed_node()
    {
        var piece = new Node { Position = new(1, 2) }.Add(Spot(1));
        world.Add(piece);
        game.Step();
        var snapshot = new NodeSnapshot(piece);
        world.Add(snapshot);
        piece.Destroy();

        Assert.Equal([1u], Drawn());
        Assert.Equal(new Vector2(460, 440), snapshot.OnStage);
    }
}

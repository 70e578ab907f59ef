namespace Cubegrove.Game.Tests.Board;

public sealed class HitTests : BoardTests
{
    [Fact]
    public void A_layer_takes_only_one_hit_per_step()
    {
        game.Level("[[r]] b", goals: "cage 5, cube red 5", more: "drops: y 1");
        game.Hit(0, 0);
        game.Hit(0, 0);
        Assert.Equal((1, 0), (game.Cell(0, 0).cage, game.Status.score));
        game.Step();
        game.Hit(0, 0);
        Assert.Equal((0, 50, 1, 0), (game.Cell(0, 0).cage, game.Status.score, game.Goal(0).collected, game.Goal(1).collected));
        game.Step();
        game.Hit(0, 0);
        Assert.Equal((60, 1), (game.Status.score, game.Goal(1).collected));
    }

    [Fact]
    public void A_strong_hit_removes_all_of_a_layer_but_nothing_below_it()
    {
        game.Level("===r=== b", goals: "chains 5");
        game.Hit(0, 0, strength: 10);

        Assert.Equal((0, 1, EItemType.cube), (game.Cell(0, 0).chains, game.Goal(0).collected, game.Piece(0, 0)!.type));
    }

    [Fact]
    public void A_gold_box_counts_blasts_only_for_its_last_six_slots()
    {
        game.Level("_ _ r\ngb10 _ r", goals: "gold_box 99", more: "drops: r 1");
        HitSlowly(0, 0, times: 4);
        Assert.Equal((0, 80), (game.Goal(0).collected, game.Status.score));
        HitSlowly(1, 1, times: 6);
        Assert.Equal((6, 200), (game.Goal(0).collected, game.Status.score));
        Assert.NotEqual(EItemType.gold_box, game.Piece(1, 0)?.type);
    }

    [Fact]
    public void A_gold_box_is_hit_by_neighbouring_cubes_only_once_it_is_open()
    {
        game.Level("_ _ r\ngb10 _ r", goals: "gold_box 99", more: "drops: r 1");
        game.Tap(2, 0);
        game.Settle();
        Assert.Equal(10, game.Piece(0, 0)!.layers);

        HitSlowly(0, 0, times: 1);
        game.Tap(2, 0);
        game.Settle();
        Assert.Equal((8, 1), (game.Piece(0, 0)!.layers, game.Goal(0).collected));
    }

    /// <summary>Three cubes of one group burst next to the piece.</summary>
    [Theory]
    [InlineData("bx3", 2)]
    [InlineData("bw#2", 7)]                                  // each cube knocks over a pin
    [InlineData("so", 3)]
    [InlineData("jer", 3)]
    [InlineData("jeb", 4)]                                   // has another colour
    [InlineData("mb", 1)]                                    // is damaged only by blasts
    [InlineData("=bx3=", 2)]
    [InlineData("%bx3%", 3)]
    public void Bursting_cubes_damage_the_piece_next_to_them(string piece, int layersLeft)
    {
        var isLarge = piece is "bw#2" or "so";
        game.Level(isLarge
            ? $"""
              r r r
              _ _ r
              {piece} _ b
              """
            : $"""
              b r b
              r {piece} r
              r r r
              """, more: "drops: y 1");
        game.Tap(2, isLarge ? 2 : 1);

        Assert.Equal(layersLeft, game.Piece(isLarge ? 0 : 1, isLarge ? 0 : 1)!.layers);
    }

    [Fact]
    public void A_cage_shields_its_piece_from_bursting_cubes()
    {
        game.Level("[[bx2]] r r");
        game.Tap(1, 0);

        Assert.Equal((1, 2), (game.Cell(0, 0).cage, game.Piece(0, 0)!.layers));
    }

    [Fact]
    public void A_compass_is_hit_only_from_the_side_it_points_to()
    {
        game.Level("""
            r r b
            co> g y
            b g g
            """, goals: "compass 1, cube orange 9");
        game.Tap(0, 2);                                      // above the compass
        game.Settle();
        Assert.Equal((0, EDir.down), (game.Goal(0).collected, game.Piece(0, 1)!.direction));

        game.Piece(0, 1)!.direction = EDir.right;
        game.Tap(1, 1);
        Assert.Equal(1, game.Goal(0).collected);
    }

    [Fact]
    public void Plates_are_removed_only_from_the_top_of_their_pile()
    {
        game.Level("""
            b b r r
            _ _ g g
            dh _ y b
            """, goals: "dieHanTa autoMax 9");
        var pile = game.Piece(0, 0)!;
        game.Tap(0, 2);
        Assert.Equal(4, pile.layers);                       // blue has no effect, because red is next
        pile.dieHanTaColors.RemoveRange(0, 3);
        game.Step(20);
        game.Board.HitNeighbours(46, 80, EColorType.blue);
        Assert.Equal((3, 1), (pile.layers, game.Goal(0).collected));
    }

    [Fact]
    public void Every_second_hit_on_an_oven_gives_a_cake()
    {
        game.Level("ov r r", goals: "cake 2, cube orange 1");
        HitSlowly(0, 0, times: 1);
        game.Hit(0, 0);
        game.Hit(0, 0);
        Assert.Equal(1, game.Goal(0).collected);
        game.Step();
        HitSlowly(0, 0, times: 1);
        Assert.Equal(1, game.Goal(0).collected);
        HitSlowly(0, 0, times: 1);

        Assert.Equal(2, game.Goal(0).collected);
        Assert.NotEqual(EItemType.oven, game.Piece(0, 0)?.type);     // the oven disappears after its last needed cake
    }

    [Fact]
    public void An_oven_stays_while_curtains_need_its_cakes()
    {
        game.Level("ov r r b", goals: "cube orange 1", more: "curtains: 1x1 at 3 0, cake 1");
        game.Settle();
        Assert.Equal(EItemType.oven, game.Piece(0, 0)?.type);
    }

    [Fact]
    public void A_hit_spreads_through_a_connected_wall()
    {
        game.Level("cw1 cw1 cw1 cw1 cw1", goals: "cementWall 9");
        game.Hit(0, 0);

        Assert.Equal(1, game.Goal(0).collected);
        for (var wall = 2; wall <= 5; wall++)
        {
            game.Step(6);
            Assert.Equal(wall, game.Goal(0).collected);
        }
    }

    [Fact]
    public void A_shelf_is_removed_when_each_part_was_hit()
    {
        game.Level("""
            sh2 sh2 r
            b g sh2
            """, goals: "shelf 9");
        game.Hit(0, 1, strength: 10);
        game.Step(2);
        Assert.Equal((0, 1), (game.Goal(0).collected, game.Piece(0, 1)!.layers));
        game.Hit(1, 1);
        game.Step(2);
        Assert.Equal(2, game.Goal(0).collected);             // the third part touches the others only at a corner
    }

    [Theory]
    [InlineData("[sh2]")]
    [InlineData("=sh2=")]
    [InlineData("\"sh2\"")]
    [InlineData("%sh2%")]
    public void A_shelf_under_a_layer_can_also_be_removed(string shelf)
    {
        game.Level($"{shelf} r b", goals: "shelf 1");
        for (var hits = 0; hits < 2; hits++)
        {
            game.Hit(0, 0);
            game.Step(2);
        }
        Assert.Equal(1, game.Goal(0).collected);
    }

    [Fact]
    public void Curtains_protect_the_pieces_that_they_cover()
    {
        game.Level("r bx1 b b", more: "curtains: 1x1 at 1 0, cube red 1");
        game.Hit(1, 0, strength: 10);
        Assert.Equal(1, game.Piece(1, 0)!.layers);
        game.Hit(0, 0);
        game.Settle();
        Assert.Equal(0, game.Cell(1, 0).curtain);            // the hit red cube was the goal of the curtains
    }
}

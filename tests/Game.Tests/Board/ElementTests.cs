namespace Cubegrove.Game.Tests.Board;

/// <summary>Pictures of pieces and cells. <see cref="PieceText"/> explains the codes of the cells.</summary>
public sealed class ElementTests : BoardTests
{
    IEnumerable<string> PictureNames(Node node) =>
        node.All<Sprite>()
            .Where(static sprite => sprite.Shown && sprite.Image.StartsWith("board/"))
            .Select(static sprite => sprite.Image["board/".Length..]);

    string PictureOf(int x, int y) => string.Join(' ', PictureNames(game.Board.ElementOf(game.Piece(x, y)!)!));

    [Theory]
    [InlineData("je3", "jelly-3")]
    [InlineData("bxr2", "box-red-2")]
    [InlineData("bx3", "box-3")]
    [InlineData("ba", "balloon")]
    [InlineData("egb", "egg-blue")]
    [InlineData("pe+", "penguin-open")]
    [InlineData("dc1", "duck-cage-1")]
    [InlineData("bo", "bomb")]
    [InlineData("cbg", "colourball-green")]
    public void A_piece_shows_the_picture_of_its_state(string piece, string picture)
    {
        game.Level($"{piece} r r");
        Assert.Equal(picture, PictureOf(0, 0));
    }

    [Theory]
    [InlineData(4, "cube-red")]
    [InlineData(5, "cube-red-rocket")]
    [InlineData(7, "cube-red-bomb")]
    [InlineData(9, "cube-red-colourball")]
    public void A_cube_shows_the_special_piece_that_its_group_would_make(int size, string picture)
    {
        game.Level(string.Join(' ', Enumerable.Repeat("r", size)) + " b");
        Assert.Equal(picture, PictureOf(0, 0));
    }

    [Fact]
    public void A_cube_that_comes_under_grass_shows_no_special_piece()
    {
        game.Level("""
            r r r r r b
            g b g b g y
            """);
        Assert.Equal("cube-red-rocket cube-red-rocket", $"{PictureOf(0, 1)} {PictureOf(4, 1)}");

        void AddGrass(BoardCell cell) => game.Board.AddGrassAt(cell.x, cell.y, raisesGoal: false);
        AddGrass(game.Cell(4, 1));
        AddGrass(game.Cell(0, 0));
        game.Board.RemovePieceAt(game.Cell(0, 0).x, game.Cell(0, 0).y);          // the cube above falls into the grass
        game.Settle();
        Assert.Equal("cube-red cube-red", $"{PictureOf(0, 0)} {PictureOf(4, 1)}");
    }

    [Fact]
    public void The_number_on_a_time_bomb_has_the_colour_of_the_bomb()
    {
        game.Level("tbr/7 r r");
        var number = game.Board.ElementOf(game.Piece(0, 0)!)!.All<Text>().Single();
        Assert.Equal(("7", GameUtils.GetColor(EColorType.red)), (number.Value, number.Style.Top));
    }

    [Theory]
    [InlineData("b", 0, 0, "left-top right-top left-bottom right-bottom top right bottom left")]
    [InlineData("b b b", 1, 0, "top bottom")]
    [InlineData("b .\nb b", 0, 1, "left-top right-top top inner-3 right left")]
    public void The_frame_follows_the_edge_of_the_board(string board, int x, int y, string parts)
    {
        game.Level(board);
        var cell = game.Board.cellObjects[game.Cell(x, y).cellObjectIndex];
        var expected = parts.Split(' ').Select(static part => $"frame-{part}");
        Assert.Equal(expected.Order(), PictureNames(cell).Where(static name => name.StartsWith("frame")).Order());
    }

    [Fact]
    public void A_blast_moves_the_pictures_of_its_neighbours_but_not_the_pieces()
    {
        game.Level("b r r g");
        var neighbour = game.Board.ElementOf(game.Piece(0, 0)!)!;
        var picture = game.Running.Assets.Picture("board/cube-blue").Source;
        var list = new DrawList(game.Running.Assets.Letters);
        float LeftEdge()
        {
            game.Screen.FillDrawList(list);
            return list.Quads.ToArray().Where(quad => quad.Source == picture).Min(static quad => quad.TopLeft.X);
        }
        var (place, before) = (neighbour.Position, LeftEdge());

        game.Tap(1, 0);
        game.Step(6);
        Assert.InRange(LeftEdge(), before - 10, before - 1);
        Assert.Equal(place, neighbour.Position);

        game.Step(60);
        Assert.Equal(before, LeftEdge());
    }

    [Fact]
    public void A_cell_shows_its_remaining_layers()
    {
        game.Level("[[r]] (b) %r% %r%");
        string Layers(int x) =>
            string.Join(
                ' ',
                PictureNames(game.Board.cellObjects[game.Cell(x, 0).cellObjectIndex])
                    .Where(static name => !name.StartsWith("frame") && !name.StartsWith("cell")));
        Assert.Equal(["cage-2", "bubble", "net net-top net-top-right net-right", "net net-top"], Enumerable.Range(0, 4).Select(Layers));

        game.Hit(0, 0);
        game.Hit(3, 0);
        Assert.Equal(["cage-1", "bubble", "net net-top", ""], Enumerable.Range(0, 4).Select(Layers));
    }

    [Fact]
    public void Every_hit_has_its_effect_and_sound()
    {
        game.Level("r r b");
        foreach (var type in Enum.GetValues<EItemType>())
            foreach (var colour in (EColorType[])[EColorType.none, EColorType.red])
                for (var hitsLeft = 0; hitsLeft <= 6; hitsLeft++) game.Board.PlayElementEffect(type, colour, 1, 46, 78, hitsLeft);
        game.Step();

        Assert.DoesNotContain(game.Lines, static line => line.StartsWith("There is no"));
    }
}

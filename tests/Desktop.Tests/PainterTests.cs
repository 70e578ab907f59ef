using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Desktop.Tests;

public sealed class PainterTests : IDisposable
{
    const uint Red = 0xff0000, Green = 0x00ff00, Blue = 0x0000ff, Nothing = 0;

    readonly TestGame game = TestGame.Start();
    readonly IDisposable painter;
    readonly Space space = new(pixelSize: 1);

    public PainterTests(TestGraphics graphics)
    {
        painter = graphics.AddPainter(game.Running);
        game.Screen.Resize(72, 128);
        game.Screen.Add(space);
    }

    public void Dispose()
    {
        painter.Dispose();
        game.Dispose();
    }

    static Sprite Plate(uint colour, float width, float height) => new("ui/blank") { Tint = colour, Size = new(width, height) };

    Pixels TakePicture()
    {
        game.Step();
        return Photo.Of(game.Screen)!;
    }

    /// <summary>Colour at a point of the stage, counted from its centre, with y growing upwards.</summary>
    static uint At(Pixels picture, int x, int y)
    {
        var at = ((64 - y / 10) * picture.Width + 36 + x / 10) * 4;
        return (uint)(picture.Bytes[at] << 16 | picture.Bytes[at + 1] << 8 | picture.Bytes[at + 2]);
    }

    [Fact]
    public void A_masked_node_is_visible_only_in_the_openings_of_its_mask()
    {
        var left = new Mask { Openings = { new(-300, -100, 200, 200), new(-300, 300, 200, 200) } };
        var right = new Mask { Openings = { new(100, -100, 200, 200) } };
        space.Add(left, right,
            Plate(Blue, 720, 100),
            new Node { Through = left }.Add(Plate(Red, 720, 1280)),
            new Node { Through = right }.Add(Plate(Green, 720, 1280)));

        var picture = TakePicture();

        Assert.Equal(
            [Red, Red, Green, Blue, Nothing],
            [At(picture, -200, 0), At(picture, -200, 400), At(picture, 200, 0), At(picture, 0, 0), At(picture, 200, 400)]);
    }

    [Fact]
    public void More_quads_than_fit_into_one_draw_call_are_drawn()
    {
        for (var i = 0; i < 20_000; i++) space.Add(new Sprite("ui/blank") { Tint = Red, Size = new(30), Position = new(-200, 0) });
        space.Add(Plate(Green, 100, 100));

        var picture = TakePicture();

        Assert.Equal((Red, Green), (At(picture, -200, 0), At(picture, 0, 0)));
    }

    [Fact]
    public void Letters_look_the_same_after_their_texture_has_grown()
    {
        game.Screen.Resize(720, 1280);
        game.Screen.Add(new Text(new(100, Red)).Show("Cubegrove"));
        var before = TakePicture().Bytes;

        var assets = game.Running.Assets;
        var letter = assets.Typesetter.LayOut("A", FontStyle.Round, "en").Letters[0];
        for (var (size, bottom) = (200, assets.Letters.Bottom); assets.Letters.Bottom == bottom; size++) assets.Letters.Get(letter, size);

        Assert.Contains(before, value => value != 0);
        Assert.Equal(before, TakePicture().Bytes);
    }

    [Fact]
    public void A_texture_page_removed_from_memory_is_loaded_again_when_needed()
    {
        Sprite meadow = new("scene/meadow") { Size = new(720, 1280) }, cube = new("board/cube-red");
        space.Add(meadow, Plate(Red, 10, 10));
        var before = At(TakePicture(), 0, 600);
        meadow.Active = false;
        for (var i = 0; i < 1001; i++) Photo.Of(game.Screen);
        space.Add(cube);
        TakePicture();

        meadow.Active = true;

        Assert.NotEqual(Nothing, before);
        Assert.Equal(before, At(TakePicture(), 0, 600));
    }

    [Fact]
    public void A_picture_taken_of_a_node_can_be_saved_cut_shown_and_released()
    {
        var runtimePictures = game.Running.Assets.RuntimePictures;
        var board = new Node { Position = new(100, 300), Scale = new(2) };
        board.Add(new Picture("ui/blank") { Width = 100, Height = 100, Tint = Red });
        var cover = Plate(Blue, 720, 1280);                  // not part of the picture
        game.Screen.Add(board, cover);
        game.Step();

        var photo = Pixels.Read(Photo.Of(board)!.ToPng())!;
        board.Destroy();
        cover.Destroy();
        var image = runtimePictures.Add(photo.Crop(5, 5, 10, 10));
        space.Add(new Sprite(image) { Size = new(100) });

        Assert.Equal((20, 20), (photo.Width, photo.Height));
        Assert.Equal(Red, At(TakePicture(), 0, 0));
        runtimePictures.Release(image);
        Assert.Equal(Nothing, At(TakePicture(), 0, 0));
    }
}

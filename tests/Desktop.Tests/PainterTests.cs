using Cubegrove.Engine.Lettering;
using Cubegrove.Engine.Pictures;
namespace Cubegrove.Desktop.Tests;

public sealed class PainterTests : IDisposable
{
    const uint Red = 0xff0000, Green = 0x00ff00, Blue = 0x0000ff, Nothing = 0;

    readonly TestGame game = TestGame.Start();
    readonly IDisposable painter;
    readonly Space space = new(pixel: 1);

    public PainterTests(Darkroom darkroom)
    {
        painter = darkroom.Equip(game.Running);
        game.Screen.Resize(72, 128);
        game.Screen.Add(space);
    }

    public void Dispose()
    {
        painter.Dispose();
        game.Dispose();
    }

    static Sprite Plate(uint colour, float width, float height) => new("ui/blank") { Tint = colour, Size = new(width, height) };

    Pixels Look()
    {
        game.Step();
        return Photo.Of(game.Screen)!;
    }

    /// <summary>At a point of the stage, counted from its middle, upwards.</summary>
    static uint At(Pixels picture, int x, int y)
    {
        var at = ((64 - y / 10) * picture.Width + 36 + x / 10) * 4;
        return (uint)(picture.Bytes[at] << 16 | picture.Bytes[at + 1] << 8 | picture.Bytes[at + 2]);
    }

    [Fact]
    public void What_looks_through_a_mask_shows_only_in_its_own_openings()
    {
        var left = new Mask { Openings = { new(-300, -100, 200, 200), new(-300, 300, 200, 200) } };
        var right = new Mask { Openings = { new(100, -100, 200, 200) } };
        space.Add(left, right,
            Plate(Blue, 720, 100),
            new Node { Through = left }.Add(Plate(Red, 720, 1280)),
            new Node { Through = right }.Add(Plate(Green, 720, 1280)));

        var picture = Look();

        Assert.Equal([Red, Red, Green, Blue, Nothing], [At(picture, -200, 0), At(picture, -200, 400), At(picture, 200, 0), At(picture, 0, 0), At(picture, 200, 400)]);
    }

    [Fact]
    public void Any_number_of_quads_is_drawn()
    {
        for (var i = 0; i < 20_000; i++) space.Add(new Sprite("ui/blank") { Tint = Red, Size = new(30), Position = new(-200, 0) });
        space.Add(Plate(Green, 100, 100));

        var picture = Look();

        Assert.Equal((Red, Green), (At(picture, -200, 0), At(picture, 0, 0)));
    }

    [Fact]
    public void Letters_stay_when_their_sheet_grows()
    {
        game.Screen.Resize(720, 1280);
        game.Screen.Add(new Text(new(100, Red)).Show("Cubegrove"));
        var before = Look().Bytes;

        var assets = game.Running.Assets;
        var letter = assets.Typesetter.Set("A", Hand.Round, "en").Letters[0];
        for (var (size, bottom) = (200, assets.Letters.Bottom); assets.Letters.Bottom == bottom; size++) assets.Letters.Get(letter, size);

        Assert.Contains(before, value => value != 0);
        Assert.Equal(before, Look().Bytes);
    }

    [Fact]
    public void A_page_that_made_room_for_another_comes_back_when_it_is_seen()
    {
        Sprite meadow = new("scene/meadow") { Size = new(720, 1280) }, cube = new("board/cube-red");
        space.Add(meadow, Plate(Red, 10, 10));
        var before = At(Look(), 0, 600);
        meadow.Active = false;
        for (var i = 0; i < 1001; i++) Photo.Of(game.Screen);
        space.Add(cube);
        Look();

        meadow.Active = true;

        Assert.NotEqual(Nothing, before);
        Assert.Equal(before, At(Look(), 0, 600));
    }

    [Fact]
    public void A_picture_of_the_game_can_be_saved_cut_shown_and_released()
    {
        var made = game.Running.Assets.Made;
        var board = new Node { Position = new(100, 300), Scale = new(2) }.Add(new Picture("ui/blank") { Width = 100, Height = 100, Tint = Red });
        var before = Plate(Blue, 720, 1280);                 // it is not in the picture
        game.Screen.Add(board, before);
        game.Step();

        var photo = Pixels.Read(Photo.Of(board)!.ToPng())!;
        board.Destroy();
        before.Destroy();
        var image = made.Add(photo.Cut(5, 5, 10, 10));
        space.Add(new Sprite(image) { Size = new(100) });

        Assert.Equal((20, 20), (photo.Width, photo.Height));
        Assert.Equal(Red, At(Look(), 0, 0));
        made.Release(image);
        Assert.Equal(Nothing, At(Look(), 0, 0));
    }
}

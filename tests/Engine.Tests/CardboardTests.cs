using Cubegrove.Engine.Pictures;
namespace Cubegrove.Engine.Tests;

public sealed class CardboardTests
{
    /// <summary>Picture whose quarters are red, green, blue and white.</summary>
    static Pixels Picture()
    {
        var picture = new Pixels(40, 40);
        for (var i = 0; i < 1600; i++)
        {
            var (right, low) = (i % 40 >= 20, i >= 800);
            byte[] colour = [(byte)(right == low ? 255 : 0), (byte)(right ? 255 : 0), (byte)(low ? 255 : 0), 255];
            colour.CopyTo(picture.Bytes, 4 * i);
        }
        return picture;
    }

    static byte[] At(Pixels pixels, int x, int y) => pixels.Bytes[((y * pixels.Width + x) * 4)..][..4];

    [Fact]
    public void A_cut_piece_has_its_outline_and_the_colours_of_its_place()
    {
        // a diamond around the middle; the piece begins 10 pixels to the right of the picture's corner and 10 above it
        var piece = Cardboard.Cut(Picture(), "M20 2L38 20L20 38L2 20Z", new(10, -10, 40, 40));
        Assert.Equal((40, 40), (piece.Width, piece.Height));
        Assert.Equal([255, 0, 0, 255], At(piece, 5, 25));
        Assert.Equal([0, 255, 0, 255], At(piece, 15, 25));
        Assert.Equal([255, 255, 255, 255], At(piece, 15, 35));
        Assert.Equal([0, 0, 0, 0], At(piece, 28, 12));
        Assert.Equal([0, 0, 0, 0], At(piece, 10, 5));
        Assert.Throws<FormatException>(() => Cardboard.Cut(Picture(), "a diamond", new(0, 0, 40, 40)));
    }

    [Fact]
    public void A_baked_picture_can_be_read()
    {
        using var game = TestGame.Start();
        var pictures = game.Running.Assets.Pictures;
        var pixels = pictures.Read("ui/star");
        Assert.Equal(pictures["ui/star"].Source.Size, new(pixels.Width, pixels.Height));
        var middle = At(pixels, pixels.Width / 2, pixels.Height / 2);
        Assert.True(middle[0] > 200 && middle[2] < 150 && middle[3] == 255);             // gold
    }
}

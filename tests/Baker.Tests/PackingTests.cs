using Cubegrove.Baker.Art;
namespace Cubegrove.Baker.Tests;

public class PackingTests
{
    [Theory]
    [InlineData(1, 300, 200)]
    [InlineData(2, 40, 1000)]
    [InlineData(3, 700, 60)]
    [InlineData(4, 4096, 12)]
    public void Every_picture_is_placed_without_touching_another(ulong seed, int largest, int count)
    {
        var dice = new Dice(seed);
        Packing.Size[] pictures =
            [.. Enumerable.Range(0, count).Select(_ => new Packing.Size(1 + dice.Below(largest), 1 + dice.Below(largest)))];

        var pages = Packing.Pack(pictures).ToArray();

        Assert.Equal(Enumerable.Range(0, count), pages.SelectMany(page => page.Spots).Select(spot => spot.Item).Order());
        foreach (var page in pages)
        {
            Assert.InRange(Math.Max(page.Width, page.Height), 1, 4096);
            var boxes = page.Spots
                .Select(spot => new Rect(spot.X, spot.Y, pictures[spot.Item].Width, pictures[spot.Item].Height))
                .ToArray();
            Assert.All(boxes, box => Assert.True(box.X >= 0 && box.Y >= 0 && box.Right <= page.Width && box.Bottom <= page.Height));
            for (var i = 0; i < boxes.Length; i++)
                for (var k = 0; k < i; k++)
                {
                    // with a margin, because smaller copies of a page mix neighbouring pixels
                    var both = boxes[i].Shrink(new(-2)).And(boxes[k].Shrink(new(-1)));
                    if (both.Width > 0 && both.Height > 0) Assert.Fail($"{boxes[i]} and {boxes[k]}");
                }
        }
    }

    [Fact]
    public void A_large_picture_gets_a_page_of_its_own()
    {
        var pages = Packing.Pack([new(100, 100), new(1080, 1920), new(50, 50)]).ToArray();

        Assert.Equal([[1], [0, 2]], pages.Select(page => page.Spots.Select(spot => spot.Item)));
    }
}

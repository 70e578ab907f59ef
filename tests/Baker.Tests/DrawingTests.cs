using Cubegrove.Baker.Drawing;
using Cubegrove.Baker.Drawing.Style;
namespace Cubegrove.Baker.Tests;

public sealed class DrawingTests : IDisposable
{
    readonly DrawingFolder drawings = new();

    public void Dispose() => drawings.Dispose();

    [Theory]
    [InlineData("""<rect width="1o" height="4"/>""", 7, "'1o' is not a number")]
    [InlineData("""<rect wdith="10" height="4"/>""", 7, "<rect> has no attribute 'wdith'")]
    [InlineData("""<rectangle/>""", 2, "there is no element <rectangle>")]
    [InlineData("""<g if="never"><rect wdith="10"/></g>""", 21, "<rect> has no attribute 'wdith'")]
    [InlineData("""<circle r="4" fill="$blue.base"/>""", 15, "there is no colour family 'blue'")]
    [InlineData("""<circle r="4" fill="red"/>""", 2, "'red' is not a colour")]
    [InlineData("""<circle r="{4*(2+1}"/>""", 9, "the expression '4*(2+1' has an error at ''")]
    [InlineData("""<circle r="4" mat="candy red bevvel=4"/>""", 15, "materials have no property 'bevvel'")]
    [InlineData("""<put part="tree"/>""", 6, "there is no part 'tree'")]
    [InlineData("""<path d="M0 0 Q"/>""", 7, "'M0 0 Q' is not a valid path")]
    public void A_mistake_in_a_drawing_is_reported_with_its_position(string line, int column, string what)
    {
        var file = drawings.Write("board/box.svg", $"<svg viewBox=\"0 0 20 20\">\n<circle r=\"4\"/>\n{line}\n</svg>");

        Assert.Equal([$"{file}(3,{column}): error ART: {what}"], drawings.Mistakes());
    }

    [Fact]
    public void All_mistakes_are_reported_together()
    {
        drawings.Draw("board/a", """<rect width="x"/><circle r="y"/>""");
        drawings.Write("board/b.svg", "<svg>\n<g>\n</svg>");
        drawings.Draw("board/c", "", attributes: """nine="1 2 3" """);
        drawings.Draw("board/d", """<sprite name="board/same" r="1"/><sprite name="board/e" also="board/same" r="2"/><circle r="$r"/>""");

        var mistakes = drawings.Mistakes();

        Assert.Equal(["a", "a", "b", "c", "d"], mistakes.Select(line => Path.GetFileName(line)[..1]));
    }

    [Fact]
    public void A_mistake_in_a_shared_part_is_reported_once_in_the_file_of_the_part()
    {
        var parts = drawings.Write("lib/more.svg", "<lib>\n<part id=\"nose\"><circle r=\"$size\"/></part>\n</lib>");
        drawings.Draw("board/a", """<put part="nose"/>""");
        drawings.Draw("board/b", """<put part="nose"/>""");

        Assert.Equal([$"{parts}(2,25): error ART: there is no variable '$size'"], drawings.Mistakes());
    }

    [Fact]
    public void A_picture_is_found_by_all_its_names()
    {
        drawings.Draw("board/cube", """
            <sprite name="cube/red" also="gem cube/old-red" c="red" edge="1 2 3 4"/><sprite name="cube/green" c="green"/>
            <circle cx="10" cy="8" r="3" fill="$c.base"/>
            """);
        drawings.Bake();

        var table = drawings.Table();

        Assert.Equal(table["cube/red"], table["gem"]);
        Assert.Equal(table["cube/red"], table["cube/old-red"]);
        Assert.NotEqual(table["cube/red"].Source, table["cube/green"].Source);
        Assert.Equal(new Rect(7, 5, 6, 6).Corner / 1.5f, table["gem"].Offset);     // the empty border is cut off; a unit has 1.5 pixels
        Assert.Equal(new Edges(1, 2, 3, 4) * (1 / 1.5f), table["gem"].Edge);
    }

    [Fact]
    public void A_shadow_can_be_above_its_form()
    {
        drawings.Draw("board/box", """<rect x="4" y="12" width="12" height="6" mat="candy red outline=0 shadow=1 shBlur=0 shDy=-9"/>""");
        drawings.Bake();

        Assert.InRange(drawings.Table()["board/box"].Offset.Y * 1.5f, 2, 3);       // the shadow's upper edge; a unit has 1.5 pixels
    }

    [Fact]
    public void The_grain_of_a_form_continues_in_a_wider_picture()
    {
        drawings.Write("style/materials.txt", "rock: bevel=1 outline=0 shadow=0 grain=1 grainX=3 grainY=3 bump=2\n");
        drawings.Draw("land/rock", """
            <sprite name="land/rock"/><sprite name="land/rock-wide" viewBox="-300 0 330 20"/>
            <path d="M-290 1L40 8V19H-290Z" mat="rock red"/>
            """, attributes: "ss=\"1\"");                     // the form is cut off far to the left of the first picture
        var mistakes = new Mistakes();
        var library = Library.Read(drawings.Art, mistakes);
        var pictures = DrawingFile.All(drawings.Art, mistakes).SelectMany(static drawing => drawing.Sketches())
            .ToDictionary(static sketch => sketch.Name, sketch => sketch.Paint(new(library), mistakes));

        var (rock, wide) = (pictures["land/rock"], pictures["land/rock-wide"]);
        for (var x = 0; x < 20; x++) Assert.Equal(wide.GetPixel(300 + x, 13), rock.GetPixel(x, 13));
    }
}

namespace Cubegrove.Baker.Tests;

public sealed class CacheTests : IDisposable
{
    readonly DrawingFolder drawings = Filled(new());

    public void Dispose() => drawings.Dispose();

    static DrawingFolder Filled(DrawingFolder drawings)
    {
        drawings.Draw("ui/eye", """<put part="eye" x="9" y="9"/>""");
        drawings.Draw(
            "ui/leaf",
            """<sprite name="ui/leaf" c="green"/><sprite name="ui/rose" c="red"/><circle cx="9" cy="9" r="5" mat="matte $c"/>""");
        drawings.Draw("board/box", """<rect width="9" height="9" fill="#123"/>""");
        return drawings;
    }

    [Theory]
    [InlineData("lib/parts.svg", "r=\"3\"", "r=\"4\"", "ui/eye")]                        // a part used by another part
    [InlineData("style/palette.txt", "#f44", "#f55", "ui/eye ui/rose")]
    [InlineData("style/palette.txt", "#0a0", "#0b0", "ui/leaf")]
    [InlineData("style/materials.txt", "bevel=4", "bevel=5", "ui/leaf ui/rose")]         // matte inherits from candy
    [InlineData("style/materials.txt", "candy:", "// shiny\ncandy: ", "")]
    [InlineData("ui/leaf.svg", "c=\"red\"", "c=\"green\"", "ui/rose")]
    [InlineData("ui/leaf.svg", "c=\"red\"", "also=\"ui/red\" c=\"red\"", "")]
    [InlineData("board/box.svg", "#123", "#124", "board/box")]
    public void Only_pictures_that_look_different_are_painted_again(string file, string before, string after, string painted)
    {
        Assert.Equal(4, drawings.Bake().Painted.Count);
        var path = Path.Combine(drawings.Art, file);
        var text = File.ReadAllText(path);
        Assert.Contains(before, text);
        File.WriteAllText(path, text.Replace(before, after));

        var baked = drawings.Bake();

        Assert.Equal(painted, string.Join(' ', baked.Painted.Order()));
        Assert.Equal(
            painted.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(name => $"{name.Split('/')[0]}.atlas").Distinct(),
            baked.Written);
    }

    [Fact]
    public void Another_checkout_uses_the_shared_cache()
    {
        drawings.Bake();
        using var other = Filled(new() { Cache = drawings.Cache });

        var baked = other.Bake();

        Assert.Empty(baked.Painted);
        Assert.Equal(
            File.ReadAllBytes(Path.Combine(drawings.Output, "ui.atlas")),
            File.ReadAllBytes(Path.Combine(other.Output, "ui.atlas")));
    }

    [Fact]
    public void Deleting_the_last_drawing_of_a_page_deletes_the_page()
    {
        drawings.Bake();
        File.Delete(Path.Combine(drawings.Art, "board/box.svg"));

        drawings.Bake();

        Assert.False(drawings.Table().Has("board/box"));
        Assert.False(File.Exists(Path.Combine(drawings.Output, "board.atlas")));
    }
}

using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public class MarkupTests
{
    [Theory]
    [InlineData("Win <color=#ff8000ff>9</color> coins", "Win 9 coins", "4-5 ff8000")]
    [InlineData("<color=#112233>a<color=#445566>b</color>c</color>", "abc", "1-2 445566, 0-3 112233")]
    [InlineData("1 < 2 </color> <color=red>", "1 < 2 </color> <color=red>", "")]
    [InlineData("half a § face\r\nnext", "half a \ufffd face\nnext", "")]
    public void Colour_tags_are_parsed_and_removed_from_the_text(string text, string plain, string colours)
    {
        var read = Markup.Read(text.Replace('§', '\ud83d'));   // an attribute can't contain half a surrogate pair

        Assert.Equal(
            (plain, colours),
            (read.Plain, string.Join(", ", read.Colours.Select(span => $"{span.From}-{span.To} {span.Colour:x6}"))));
    }

    [Fact]
    public void Escaped_text_of_players_is_not_parsed_as_tags()
    {
        var name = Markup.Escape("<color=#ff0000>Max</color>");

        Assert.Equal("Go, <color=#ff0000>Max</color>!", Markup.Read($"Go, {name}!").Plain);
        Assert.Empty(Markup.Read($"Go, {name}!").Colours);
    }
}

using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public class LineBreakerTests
{
    /// <summary>In a room so narrow that every line ends as soon as it may.</summary>
    [Theory]
    [InlineData("en", "Tap a bright-blue cube", "Tap/a/bright-/blue/cube")]
    [InlineData("zh", "点击（气球）！", "点/击/（气/球）！")]
    [InlineData("ja", "無料ブースター6個と、お願いをタップしよう！", "無料/ブースター/6個と、/お願いを/タップしよう！")]
    [InlineData("ko", "큐브를 탭하세요", "큐브를/탭하세요")]
    public void A_line_ends_where_its_language_allows(string language, string text, string expected)
    {
        using var game = TestGame.Start();
        var lines = new List<TextLine>();

        LineBreaker.Break(game.Running.Assets.Typesetter.Set(text, Hand.Plain, language), limit: .1f, lines);

        Assert.Equal(expected, string.Join('/', lines.Select(line => text[line.First..line.End])));
    }
}

using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public class LineBreakerTests
{
    /// <summary>The line is so narrow that it breaks at every possible place.</summary>
    [Theory]
    [InlineData("en", "Tap a bright-blue cube", "Tap/a/bright-/blue/cube")]
    [InlineData("zh", "点击（气球）！", "点/击/（气/球）！")]
    [InlineData("ja", "無料ブースター6個と、お願いをタップしよう！", "無料/ブースター/6個と、/お願いを/タップしよう！")]
    [InlineData("ko", "큐브를 탭하세요", "큐브를/탭하세요")]
    public void Lines_break_only_where_the_language_allows_it(string language, string text, string expected)
    {
        using var game = TestGame.Start();
        var lines = new List<TextLine>();

        LineBreaker.Break(game.Running.Assets.Typesetter.LayOut(text, FontStyle.Plain, language), limit: .1f, lines);

        Assert.Equal(expected, string.Join('/', lines.Select(line => text[line.First..line.End])));
    }
}

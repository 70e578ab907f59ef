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

    /// <summary>The limit is the width of some text.</summary>
    [Theory]
    [InlineData("It clears a whole line.", "Tap the rocket!/It clears a whole line.")]
    [InlineData("clears a whole line.", "Tap the rocket! It/clears a whole line.")]
    public void A_sentence_begins_on_a_new_line_if_there_is_room(string widest, string expected)
    {
        const string text = "Tap the rocket! It clears a whole line.";
        using var game = TestGame.Start();
        LaidOutText LayOut(string text) => game.Running.Assets.Typesetter.LayOut(text, FontStyle.Plain, "en");
        var (letters, lines, limit) = (LayOut(text), new List<TextLine>(), LayOut(widest).Width + .01f);

        LineBreaker.Break(letters, limit, lines);
        LineBreaker.Balance(letters, limit, lines);

        Assert.Equal(expected, string.Join('/', lines.Select(line => text[line.First..line.End])));
    }
}

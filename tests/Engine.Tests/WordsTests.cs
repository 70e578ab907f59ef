using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public sealed class WordsTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    static string Row(string key, string english, string korean) => $"{key}\t{english}{new string('\t', 18)}{korean}\r\n";

    [Fact]
    public void The_last_entry_of_a_key_is_used_and_a_broken_line_does_not_affect_others()
    {
        var words = new Words(Row("Go", "Go", "") + "Broken\tNo\r\n\r\n" + Row("Go", "Go on", ""));

        Assert.Equal("Go on", words.Localise("Go"));
        Assert.False(words.Has("Broken"));
        Assert.Equal(2, game.Lines.Count);
    }

    [Theory]
    [InlineData("en", "1,000 of 1000")]
    [InlineData("de", "1.000 von 1000")]
    [InlineData("fr", "1\u00a0000 sur 1000")]
    public void An_amount_gets_the_thousands_separator_of_the_language_and_another_number_none(string language, string expected)
    {
        var (toFrench, toEnd) = (new string('\t', 6), new string('\t', 12));
        var row = $"Sum\t{{0}} of {{1}}{toFrench}{{0}} sur {{1}}\t\t{{0}} von {{1}}{toEnd}\r\n";
        var words = new Words(row) { Language = language };

        Assert.Equal(expected, words.Localise("Sum", new Amount(1000), 1000));
    }

    [Fact]
    public void A_shown_number_follows_the_language()
    {
        var text = new Text(new(30, 0)).Show(1000);
        game.Screen.Add(text);
        game.Step();
        game.Running.Assets.Words.Language = "de";
        game.Step();

        Assert.Equal("1.000", text.Value);
    }

    [Fact]
    public void An_empty_translation_is_an_empty_text()
    {
        var words = new Words(Row("Go", "Go", "")) { Language = "ko" };

        Assert.Equal("", words.Localise("Go"));
    }

    [Fact]
    public void A_placeholder_without_a_value_stays_in_the_text()
    {
        var words = new Words(Row("Go", "{1} of {0}", "{0}"));

        Assert.Equal("{1} of 7", words.Localise("Go", 7));
    }
}

using Cubegrove.Engine.Lettering;
namespace Cubegrove.Engine.Tests;

public sealed class WordsTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    static string Row(string key, string english, string korean) => $"{key}\t{english}{new string('\t', 18)}{korean}\r\n";

    [Fact]
    public void The_last_row_of_a_key_holds_and_a_broken_row_hurts_no_other()
    {
        var words = new Words(Row("Go", "Go", "") + "Broken\tNo\r\n\r\n" + Row("Go", "Go on", ""));

        Assert.Equal("Go on", words.Say("Go"));
        Assert.False(words.Has("Broken"));
        Assert.Equal(2, game.Lines.Count);
    }

    [Theory]
    [InlineData("en", "1,000 of 1000")]
    [InlineData("de", "1.000 von 1000")]
    [InlineData("fr", "1 000 sur 1000")]
    public void Each_language_parts_thousands_in_its_own_way(string language, string expected)
    {
        var words = new Words($"Sum\t{{0}} of {{1}}{new string('\t', 6)}{{0}} sur {{1}}\t\t{{0}} von {{1}}{new string('\t', 12)}\r\n") { Language = language };

        Assert.Equal(expected, words.Say("Sum", new Amount(1000), 1000));
    }

    [Fact]
    public void An_empty_cell_is_an_empty_text()
    {
        var words = new Words(Row("Go", "Go", "")) { Language = "ko" };

        Assert.Equal("", words.Say("Go"));
    }

    [Fact]
    public void A_value_that_nobody_gave_keeps_its_place()
    {
        var words = new Words(Row("Go", "{1} of {0}", "{0}"));

        Assert.Equal("{1} of 7", words.Say("Go", 7));
    }
}

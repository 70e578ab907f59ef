using Cubegrove.Baker.Texts;
using Cubegrove.Engine.Lettering;
namespace Cubegrove.Baker.Tests;

public sealed class TextBakerTests : SourceTests
{
    const string Head = "key\ten\tzh\tzh-Hant\tfr\tde\tru\tit\tes\tja\tko\n";
    const string Coins = "Coins\t{0} coins\t{0}\t{0}\tIl y a {0} pas !\t{0}\t{0}\t{0}\t{0}\t{0}\t{0}\n";

    [Fact]
    public void Baked_texts_are_read_by_the_game()
    {
        Write("App.tsv", Head + Coins);
        Write("Map.tsv", Head + Coins.Replace("Coins", "Stars"));

        Assert.Equal(0, TextBaker.Run(folder, Baked));

        var words = new Words(File.ReadAllText(Path.Combine(Baked, "LanguageInfo_2010.txt"))) { Language = "fr" };
        Assert.Equal("Il y\u00a0a\u00a07 pas\u00a0!", words.Localise("Coins", 7));
        Assert.True(words.Has("Stars"));
        Assert.False(words.Has("key"));
    }

    [Theory]
    [InlineData("Coins\t1\t2\t3\n", "'Coins' has 3 texts")]
    [InlineData("Coins\t1\t2\t3\t4\t \t6\t7\t8\t9\t10\n", "no text in 'de'")]
    [InlineData("Coins\t{0}\t{0}\t{0}\t{0}\t{0}\t{1}\t{0}\t{0}\t{0}\t{0}\n", "in 'ru'")]
    [InlineData(Coins + Coins, "is already defined in App.tsv(2)")]
    public void A_mistake_in_a_text_table_is_reported_with_file_and_line(string rows, string expected)
    {
        var file = Write("App.tsv", Head + rows);

        var mistake = Assert.Single(TextBaker.Check([.. TextRow.Read(file)]).Lines("TEXT"));

        Assert.StartsWith($"{file}({rows.Count(letter => letter == '\n') + 1}): error", mistake);
        Assert.Contains(expected, mistake);
    }
}

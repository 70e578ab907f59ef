namespace Cubegrove.Game.Tests.App;

public sealed class LocalizationTests : IDisposable
{
    readonly TestGame game = TestGame.Start();
    readonly LocalizationManager texts = LocalizationManager.Instance;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("pt-BR", null, LanguageType.English)]
    [InlineData("zh-TW", null, LanguageType.ChineseTraditional)]
    [InlineData("zh-Hans-CN", null, LanguageType.SimplifiedChinese)]
    [InlineData("zh", null, LanguageType.SimplifiedChinese)]
    [InlineData("ko_KR", null, LanguageType.Korean)]
    [InlineData("pt-BR", 5, LanguageType.Russian)]
    [InlineData("fr", 10, LanguageType.French)]
    [InlineData("fr", -1, LanguageType.French)]
    public void The_saved_language_comes_before_the_language_of_the_device(string device, int? saved, LanguageType expected)
    {
        if (saved is { } choice) game.Running.Store.Set("zvq_KeyCurrentLanguageType", choice);
        game.Device.SystemLanguage = device;

        texts.Init();

        Assert.Equal(expected, texts.GetLanguage());
    }

    [Fact]
    public void A_change_of_language_updates_the_screen_and_is_saved_and_reported()
    {
        AnalyticsSdkBridge.MarkReady();
        var text = Parts.Text("Play");
        game.Screen.Add(text);
        game.Step();
        var told = 0;
        texts.LanguageChanged += () => told++;

        texts.SetLanguage(LanguageType.German);
        texts.SetLanguage(LanguageType.German);
        game.Step();

        Assert.Equal("Spielen", text.Value);
        Assert.Equal(1, told);
        Assert.Equal(4, game.Running.Store.Get("zvq_KeyCurrentLanguageType", -1));
        Assert.Equal(["""UserSet {"language":"German"}"""], game.Device.Calls);
    }

    [Fact]
    public void A_missing_text_is_shown_in_brackets_and_logged_once()
    {
        var text = Parts.Text("NoSuchText");
        game.Screen.Add(text);
        Assert.Throws<AggregateException>(() => game.Step());
        texts.SetLanguage(LanguageType.German);
        game.Step();

        Assert.Equal("[NoSuchText]", text.Value);
        Assert.Equal(["找不到文字：NoSuchText"], game.Lines);
    }

    [Fact]
    public void GetText_returns_null_for_a_missing_text()
    {
        Assert.Null(texts.GetText(""));
        Assert.Null(texts.GetText("NoSuchText"));

        Assert.Equal(["找不到文字：NoSuchText"], game.Lines);
    }
}

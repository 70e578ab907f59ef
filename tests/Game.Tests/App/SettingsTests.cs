using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Tests.App;

public sealed class SettingsTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public SettingsTests() => game.Screen.Add(new PanelHelper());

    public void Dispose() => game.Dispose();

    T Show<T>() where T : WindowBase, new()
    {
        PanelHelper.ShowPanel<T>();
        game.Settle();
        return PanelHelper.GetPanel<T>()!;
    }

    void Tap(string caption) => game.Tap(game.Screen.Visible<Text>().Last(text => text.Value == caption));

    string Tip => PanelHelper.GetPanel<SimpleInfoTipWindow>()!.Visible<Text>().Single().Value;

    [Fact]
    public void Sound_music_and_vibration_switches_are_saved()
    {
        game.Device.CanVibrate = true;
        Show<SettingWindow>();

        Tap("Sound");
        Tap("Sound");                                        // a double click counts as one click
        Tap("Music");
        game.Step(30);
        Tap("Music");
        Tap("Vibration");

        var store = game.Running.Store;
        Assert.Equal(
            ("True", "False", 1),
            (store.Get("zvq_SoundMuteKey", ""), store.Get("zvq_MusicMuteKey", ""), store.Get("_KeyShakeIsEnable_ShakeManager", 0)));
        Assert.Equal([false, true, true], game.Screen.Visible<Switch>().Select(toggle => toggle.On));
    }

    [Fact]
    public void Logging_in_and_out_is_passed_to_the_device()
    {
        Show<SettingWindow>();
        Tap("Log in");
        Assert.False(game.Device.Accounts.Sheet.Confirm("K7QM-4TZP-9WXB"));                            // a typing mistake
        var code = game.Device.Accounts.Sheet.Code;
        Assert.True(game.Device.Accounts.Sheet.Confirm());
        game.Step(61);
        Assert.Contains(game.Screen.Visible<Text>(), text => text.Value == code);                      // for another device
        var button = game.Screen.Visible<Text>().Single(static text => text.Value == "Log out").OnStage;
        for (var click = 0; click < 2; click++) game.Tap(button);                                      // a double click counts as one click

        Assert.Equal(["FacebookLogin", "FacebookLogOut"], game.Device.Calls.Where(call => call.StartsWith("Facebook")));
        using var later = TestGame.Start(files: RunningGame.Provided<DataFolder>());
        Assert.False(NativeSdkBridge.HasLoginFacebook());
    }

    [Fact]
    public void A_double_click_opens_the_privacy_policy_once()
    {
        Show<SettingWindow>();
        for (var click = 0; click < 2; click++) Tap("Privacy");
        var page = Assert.Single(game.Device.Calls, static call => call.StartsWith("OpenPage"));
        Assert.True(File.Exists(new Uri(page["OpenPage ".Length..]).LocalPath));
    }

    [Fact]
    public void Tapping_a_language_selects_it_and_keeps_the_window_open()
    {
        var window = Show<LanguageSwitchWindow>();

        Tap("Deutsch");

        Assert.Equal(LanguageType.German, LocalizationManager.Instance.GetLanguage());
        Assert.Contains(window.Visible<Text>(), text => text.Value == "Sprache");
        Assert.Equal(
            "Deutsch",
            window.Visible<LanguageSwitchElement>().Single(element => element.Image == "ui/plate-gold").Visible<Text>().Single().Value);
    }

    [Theory]
    [InlineData("   ", "", "Please")]
    [InlineData(" ab ", " ab ", "short")]
    [InlineData("Old Name", "Old Name", "same")]
    [InlineData("aDxMiN", "aDxMiN", "word")]
    [InlineData("abc!ß", "abc", null)]
    [InlineData("old name", "old name", null)]
    [InlineData("abcdefghijklmno", "abcdefghijk", null)]
    public void Only_a_valid_new_player_name_is_saved_and_any_other_shows_a_message(string typed, string inField, string? complaint)
    {
        UserNameManager.Instance.SetUserName("Old Name");
        var window = Show<ChangeNameWindow>();
        var field = window.Visible<InputField>().Single();
        game.Screen.Keys.Type(typed);
        game.Step();
        if (inField != "") Assert.Equal(inField, field.Value);

        Tap("Continue");

        Assert.Equal(complaint == null ? inField : "Old Name", UserNameManager.Instance.UserName);
        Assert.Equal(complaint == null ? 1 : 0, UserNameManager.Instance.ChangeNameTimes);
        if (complaint != null) Assert.NotEqual("", Tip);
        game.Settle();
        Assert.Equal(complaint != null, window.Active);
    }

    [Theory]
    [InlineData(true, "Zoë!", "Zo", "spaces")]
    [InlineData(false, "Schön, Zoë! <3", "Schn, Zo! <3", "signs")]
    public void A_tip_explains_why_typed_characters_are_removed(bool isName, string typed, string inField, string explanation)
    {
        var field = Parts.Input("Message", limit: 30);
        game.Screen.Add(isName ? field.ForNames() : field.ForTexts());
        field.TakeFocus();
        game.Screen.Keys.Type("Hi ");
        Assert.Null(PanelHelper.GetPanel<SimpleInfoTipWindow>());

        game.Screen.Keys.Type(typed);
        game.Step();

        Assert.Equal($"Hi {inField}", field.Value);
        Assert.Contains(explanation, Tip);
    }

    [Fact]
    public void Enter_confirms_the_typed_name()
    {
        Show<ChangeNameWindow>();
        game.Screen.Keys.Type("Anna");
        game.Screen.Keys.Down(Key.Enter);
        game.Screen.Keys.Up(Key.Enter);
        game.Step();

        Assert.Equal("Anna", UserNameManager.Instance.UserName);
    }

    [Fact]
    public void A_player_can_change_the_name_only_once()
    {
        UserNameManager.Instance.SetUserName("Anna");
        UserNameManager.Instance.SetChangeNameTimes(1);
        Show<SettingWindow>();

        Tap("Anna");

        Assert.Equal("You have already changed your name.", Tip);
        Assert.Null(PanelHelper.GetPanel<ChangeNameWindow>());
    }

    [Fact]
    public void A_portrait_is_saved_only_when_it_is_confirmed()
    {
        UserPortraitManager.Instance.SetPortraitId(4);
        var window = Show<UserPortraitWindow>();
        game.Tap(window.Visible<Portrait>().ElementAt(2));
        window.OnEscape();
        game.Settle();
        Assert.Equal(4, UserPortraitManager.Instance.PortraitId);

        Show<UserPortraitWindow>();
        Assert.Equal(
            [4],
            window.Visible<UserPortraitElement>()
                .Index()
                .Where(element => element.Item.Visible<Picture>().Any(picture => picture.Image == "ui/check"))
                .Select(element => element.Index));
        game.Tap(window.Visible<Portrait>().ElementAt(2));
        Tap("Continue");
        Assert.Equal(2, UserPortraitManager.Instance.PortraitId);
    }

    [Theory]
    [InlineData(5, "OpenPage https:")]
    [InlineData(4, "OpenPage https:")]
    [InlineData(3, "OpenPage mailto:")]
    public void Four_or_more_stars_open_the_store_and_fewer_open_a_mail(int stars, string expected)
    {
        var window = Show<RatingWindow>();
        window.ChooseVariant(withStars: true);
        game.Step();
        Assert.Empty(window.Visible<TextButton>());

        game.Tap(window.Visible<Button>().ElementAt(stars - 1));
        game.Tap(window.Visible<TextButton>().Single());

        Assert.Contains(game.Device.Calls, call => call.StartsWith(expected));
        Assert.True(PlayerDataManager.Instance.inventory.hasRate);
    }

    [Fact]
    public void The_rating_window_returns_after_closing_and_then_offers_a_link_to_stop_it()
    {
        var window = Show<RatingWindow>();
        Assert.Empty(window.Visible<Link>());
        window.OnEscape();
        game.Settle();
        Assert.False(PlayerDataManager.Instance.inventory.hasRate);

        Show<RatingWindow>();
        game.Tap(window.Visible<Link>().Single());
        Assert.True(PlayerDataManager.Instance.inventory.hasRate);
    }

    [Theory]
    [InlineData(InfoTipButtonMode.one_button, true, 0)]
    [InlineData(InfoTipButtonMode.two_button, false, 1)]
    public void The_back_key_cancels_only_a_window_with_a_cancel_button(InfoTipButtonMode mode, bool staysOpen, int cancelled)
    {
        var cancels = 0;
        var window = Show<InfoTipWindow>();
        window.Setup(mode, null, () => cancels++, "", "text", "Confirm", "Cancel");

        window.OnEscape();

        Assert.Equal((staysOpen, cancelled), (window.Active, cancels));
    }
}

using System.Numerics;
using Cubegrove.Game.Backend;
using Cubegrove.Game.Settings;
using Cubegrove.Game.Teams;
namespace Cubegrove.Game.Tests.Map;

public sealed class HomeTests : IDisposable
{
    static readonly Vector2 OnMap = new(360, 600);

    readonly MapGame game = new(level: 50);
    readonly MainGroupWindow home;

    public HomeTests() => home = game.ShowHome();

    public void Dispose() => game.Dispose();

    Pointer Pointer => game.Screen.Pointer;
    TextButton PlayButton => game.Screen.All<MainGroup_Home>().Single().Visible<TextButton>().Single();
    float PageOffset => game.Screen.All<MainGroup_Home>().Single().Parent!.Position.X;
    float SelectedTabX => game.Screen.Visible<Picture>().Single(picture => picture.Image == "ui/tab-selected").OnStage.X;

    /// <summary>Presses at this point and moves far enough to start a drag.</summary>
    void BeginDrag(Vector2 at)
    {
        Pointer.Down(at);
        Pointer.Move(at + new Vector2(0, 9));
        game.Game.Step();
    }

    void DragBy(params ReadOnlySpan<Vector2> steps)
    {
        foreach (var step in steps)
        {
            Pointer.Move(Pointer.Position + step);
            game.Game.Step();
        }
    }

    void Release()
    {
        Pointer.Up(Pointer.Position);
        game.Game.Step(30);
    }

    [Theory]
    [InlineData(-30, MainTab.home)]
    [InlineData(-31, MainTab.team)]
    [InlineData(31, MainTab.ranking)]
    public void A_page_turns_when_it_is_dragged_far_enough(float by, MainTab tab)
    {
        BeginDrag(OnMap);
        DragBy(new Vector2(by, 0));
        Release();

        Assert.Equal(tab, home.currentTab);
        Assert.Equal((MainTab.home - tab) * 720, PageOffset);
    }

    [Theory]
    [InlineData(-18, MainTab.home, 0)]
    [InlineData(-18.1f, MainTab.team, -720)]
    public void The_pages_follow_the_pointer_once_the_drag_is_horizontal(float last, MainTab tab, float end)
    {
        BeginDrag(OnMap);
        DragBy(new Vector2(-6, 0));
        Assert.Equal(0, PageOffset);
        DragBy(new Vector2(-6, 0));
        Assert.Equal(-6, PageOffset);
        DragBy(new Vector2(last, 0));
        Assert.Equal(last - 6, PageOffset, .001);
        Assert.Equal(360 - (last - 6) / 5.5f, SelectedTabX, .01);

        PassManager.Instance.AddStars(1);
        Release();
        Assert.Equal((tab, end), (home.currentTab, PageOffset));
        Assert.Equal(tab != MainTab.home, PassManager.Instance.ShownStarNum == 1);
    }

    /// <summary>The second drag ends outside the window.</summary>
    [Theory]
    [InlineData(MainTab.shop, -300, MainTab.ranking)]
    [InlineData(MainTab.shop, -1000, MainTab.ranking)]
    [InlineData(MainTab.team, 300, MainTab.home)]
    [InlineData(MainTab.chapter, 300, MainTab.team)]
    public void A_sideways_drag_over_a_list_turns_the_page(MainTab from, float by, MainTab to)
    {
        game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(from - MainTab.shop));
        game.Game.Step(30);
        game.Game.Drag(OnMap, OnMap + new Vector2(by, 0));
        game.Game.Step(30);
        Assert.Equal((to, (MainTab.home - to) * 720f), (home.currentTab, PageOffset));
    }

    /// <summary>Until then the counter waits, because the coins could still fly to it.</summary>
    [Fact]
    public void Coins_that_do_not_fly_to_the_counter_are_counted_when_the_last_window_closes()
    {
        string Counter() => game.Screen.All<TopBarWidget>().First(static bar => bar.Shown).Visible<Text>().Last().Value;
        var window = game.Game.Open<ExitConfirmWindow>();
        PlayerDataManager.Instance.Grant(Goods.Of(coins: 91), ItemChangeReason.LavaActivity, CoinGainSource.activity);
        game.Game.Step(61);
        Assert.Equal("100", Counter());

        window.Active = false;
        game.Game.Step();
        Assert.Equal("191", Counter());
    }

    [Fact]
    public void A_vertical_drag_does_not_turn_the_page()
    {
        BeginDrag(OnMap);
        DragBy(new(0, 40), new(-40, 20));
        Release();

        Assert.Equal((MainTab.home, 0), (home.currentTab, PageOffset));
    }

    [Fact]
    public void A_swipe_that_starts_on_the_play_button_does_not_press_it()
    {
        var button = PlayButton.OnStage;
        BeginDrag(button);
        DragBy(new Vector2(-40, -9));
        Release();
        Assert.Equal((MainTab.team, false), (home.currentTab, MapGame.IsOpen<LevelPreviewWindow>()));

        home.ShowShopTab();
        game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(2));
        game.Game.Step(30);
        game.Game.Tap(PlayButton.OnStage);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
    }

    [Fact]
    public void The_tab_buttons_are_placed_by_their_widths() =>
        Assert.Equal([65.5, 196.4, 360, 523.6, 654.5], game.Screen.Visible<TabButton>().Select(button => Math.Round(button.OnStage.X, 1)));

    /// <summary>Logs when its page opens and closes, and its updates once a second.</summary>
    sealed class Entry(string page, List<string> log) : Node
    {
        protected override void OnShown()
        {
            log.Add($"{page} opens");
            After(1, () => Every(1, () => log.Add($"{page} updates")));
        }

        protected override void OnHidden() => log.Add($"{page} closes");
    }

    [Fact]
    public void No_tap_on_the_tab_bar_reaches_the_map_behind_it() =>
        Assert.All(Enumerable.Range(0, 72), x => Assert.Null(game.Screen.NodeAt(new(10 * x, 1225))!.Nearest<LevelMap>()));

    [Fact]
    public void Only_visible_pages_are_active()
    {
        var log = new List<string>();
        foreach (var page in game.Screen.All<MainGroup_SubUI>().ToArray())
            page.Add(new Entry(page.GetType().Name["MainGroup_".Length..], log));
        game.Game.Step(70);
        game.Game.Tap(game.Screen.Visible<TabButton>().First());
        game.Game.Step(30);
        Assert.Equal(["Home opens", "Home updates", "Ranking opens", "Shop opens", "Home closes", "Ranking closes"], log);

        log.Clear();
        game.Game.Step(300);
        Assert.Equal(["Shop updates"], log.Distinct());
    }

    /// <summary>Leaving the page before the animation ends must not skip the new level.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_play_button_shows_the_new_level_after_the_map_has_animated_it(bool leaves)
    {
        game.Reach(6);
        GamePlay.mGameStatus.mapShownLevel = 5;
        PlayerDataManager.Instance.NotifyRefresh();
        game.Game.Step();
        Assert.Equal("Level 6", PlayButton.Caption.Value);

        GamePlay.mGameStatus.mapShownLevel = 6;
        MainGroup_Home.Instance!.OnProgressShown();
        game.Game.Step(10);
        Assert.Equal("Level 6", PlayButton.Caption.Value);
        var button = PlayButton;
        if (leaves)
        {
            home.ShowShopTab();
            game.Game.Step(60);
            Assert.Equal("Level 6", button.Caption.Value);
            game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(2));
            game.Game.StepUntil(() => button.Shown);
        }
        else game.Game.Step(10);
        Assert.Equal("Level 7", button.Caption.Value);
    }

    /// <summary>Levels 10 and 50 have a chest on the map, but can be hard like any other level.</summary>
    [Theory]
    [InlineData(9, LevelDifficulty.normal, "Level 10", "ui/button-green")]
    [InlineData(49, LevelDifficulty.veryHard, "Level 50", "ui/button-red")]
    public void The_play_button_shows_the_level_and_its_difficulty(int level, LevelDifficulty difficulty, string name, string look)
    {
        ProgressManager.Instance.levels[level].difficulty = difficulty;

        ReachLevel(level);

        Assert.Equal((name, look), (PlayButton.Caption.Value.Replace('\u00a0', ' '), PlayButton.Image));
    }

    void ReachLevel(int level)
    {
        game.Reach(level);
        PlayerDataManager.Instance.NotifyRefresh();
        game.Game.Step();
    }

    [Fact]
    public void After_the_last_level_the_play_button_announces_more_levels()
    {
        ReachLevel(ProgressManager.LevelCount);
        Assert.Equal("Coming soon", PlayButton.Caption.Value);

        game.Game.Tap(PlayButton.OnStage);

        Assert.False(MapGame.IsOpen<LevelPreviewWindow>());
        Assert.Contains(game.Screen.Visible<Text>(), text => text.Value.StartsWith("You finished every level!"));
    }

    [Theory]
    [InlineData(4, 899, 0, "4 00:01")]
    [InlineData(4, 901, 0, "4 00:00")]
    [InlineData(5, 0, 0, "5 Full")]
    [InlineData(5, 0, 29 * 60, "1d5h")]
    [InlineData(5, 0, 24 * 60 - 1, "23:59:00")]
    [InlineData(5, 0, 3650 * 24 * 60 + 1, "")]
    public void The_top_bar_shows_the_lives_and_the_time_until_the_next_one(
        int lives, int secondsWaited, int unlimitedMinutes, string expected)
    {
        var player = PlayerDataManager.Instance;
        player.AddInfiniteLifeHours(unlimitedMinutes / 60f);
        player.inventory.live.Value = lives;
        player.mLiveRestoreTime.Value = Clock.Now.AddSeconds(-secondsWaited);
        home.Active = false;
        home.Active = true;

        var texts = game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First().Visible<Text>().Select(text => text.Value);
        Assert.Equal(expected, string.Join(' ', texts.Where(text => text != "").OrderBy(text => text.Length)));
    }

    [Fact]
    public void The_number_of_lives_from_team_mates_does_not_cover_the_number_of_lives()
    {
        ((List<EmailData>)VantrelHelper.Instance.GetEmailListByType(EmailType.TeamGiveLife)).Add(new());
        home.Active = false;
        home.Active = true;

        var lives = game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First();
        game.Screen.Layout();
        var number = lives.Symbol.Visible<Text>().Single(static text => text.Value == "5").BoxIn(game.Screen);
        Assert.False(lives.Visible<Badge>().Single().BoxIn(game.Screen).Contains(number.Centre));
    }

    [Fact]
    public void The_top_bar_shows_lives_from_the_wheel_only_after_the_wheel_has_stopped()
    {
        string Lives() => game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First().Caption.Value;
        var before = Lives();
        var window = game.Game.Open<TurnTableWindow>();
        Dice.Game.Load(.8);                                  // half an hour of unlimited lives
        game.Game.Tap(window.Visible<CoinButton>().Single());
        game.Game.Step(3 * 60);
        Assert.Equal((30, before), (PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft() + 1, Lives()));

        game.Game.WaitFor("MultiItemGetWindow");
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        game.Game.Step(2 * 60);
        Assert.StartsWith("29:", Lives());
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Tapping_the_lives_offers_more_only_if_some_are_missing(int lives, bool offered)
    {
        PlayerDataManager.Instance.inventory.live.Value = lives;

        game.Game.Tap(game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First());

        Assert.Equal(offered, MapGame.IsOpen<BuyLiveWindow>());
        Assert.Equal(!offered, MapGame.IsOpen<TeamLivesJoinWindow>());
    }

    [Fact]
    public void The_waiting_icon_is_in_front_of_the_window_that_waits()
    {
        PanelHelper.ShowPanel<TeamInfoWindow>();
        MainGroup_Loading.Instance!.Show();
        var icon = MainGroup_Loading.Instance.Children[0];
        icon.BlocksTaps = true;                              // so that the search for the frontmost node finds it
        game.Game.Step();

        Assert.Same(icon, game.Screen.NodeAt(icon.OnStage));
    }

    [Fact]
    public void Opening_the_settings_is_reported()
    {
        var before = game.Game.Device.Calls.Count;

        var settings = game.Screen.Visible<Button>().Single(button =>
            button.Visible<Picture>().Any(picture => picture.Image == "ui/settings"));
        game.Game.Tap(settings);

        Assert.True(MapGame.IsOpen<SettingWindow>());
        Assert.Single(game.Game.Device.Calls.Skip(before), call => call.StartsWith("SetAdjustEvent"));
    }

    [Fact]
    public void Tapping_the_coins_opens_the_shop_page()
    {
        game.Game.Tap(game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().Last());

        Assert.Equal(MainTab.shop, home.currentTab);
        Assert.Single(AudioManager.Instance.SoundAudio!.PlayingSounds.ToArray(), static sound => sound.Clip.Name == "sound_button_clicked");
    }

    /// <summary>Between the two clicks, another button of the pages that slide past can get below the pointer.</summary>
    [Fact]
    public void A_double_click_on_the_coins_only_opens_the_shop_page()
    {
        var coins = game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().Last().OnStage;

        for (var click = 0; click < 2; click++) game.Game.Tap(coins);

        Assert.Equal(MainTab.shop, home.currentTab);
        Assert.Equal([nameof(MainGroupWindow)], game.Game.Windows);
    }
}

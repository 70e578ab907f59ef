using System.Numerics;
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
    float Strip => game.Screen.All<MainGroup_Home>().Single().Parent!.Position.X;
    float TabLight => game.Screen.Visible<Picture>().Single(picture => picture.Image == "ui/tab-selected").OnStage.X;

    /// <summary>A finger that is already dragging: from there on its movements count.</summary>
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

    void LetGo()
    {
        Pointer.Up(Pointer.Position);
        game.Game.Step(30);
    }

    [Theory]
    [InlineData(-30, MainTab.home)]
    [InlineData(-31, MainTab.team)]
    [InlineData(31, MainTab.ranking)]
    public void A_page_turns_when_it_is_pulled_far_enough(float by, MainTab tab)
    {
        BeginDrag(OnMap);
        DragBy(new Vector2(by, 0));
        LetGo();

        Assert.Equal(tab, home.currentTab);
        Assert.Equal((MainTab.home - tab) * 720, Strip);
    }

    [Theory]
    [InlineData(-18, MainTab.home, 0)]
    [InlineData(-18.1f, MainTab.team, -720)]
    public void The_pages_follow_the_finger_once_it_has_decided(float last, MainTab tab, float end)
    {
        BeginDrag(OnMap);
        DragBy(new Vector2(-6, 0));
        Assert.Equal(0, Strip);
        DragBy(new Vector2(-6, 0));
        Assert.Equal(-6, Strip);
        DragBy(new Vector2(last, 0));
        Assert.Equal(last - 6, Strip, .001);
        Assert.Equal(360 - (last - 6) / 5.5f, TabLight, .01);

        PassManager.Instance.AddStars(1);
        LetGo();
        Assert.Equal((tab, end), (home.currentTab, Strip));
        Assert.Equal(tab != MainTab.home, PassManager.Instance.ShownStarNum == 1);
    }

    /// <summary>However far the finger goes: also out of the window.</summary>
    [Theory]
    [InlineData(MainTab.shop, -300, MainTab.ranking)]
    [InlineData(MainTab.shop, -1000, MainTab.ranking)]
    [InlineData(MainTab.team, 300, MainTab.home)]
    [InlineData(MainTab.chapter, 300, MainTab.team)]
    public void A_list_lets_its_page_turn(MainTab from, float by, MainTab to)
    {
        game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(from - MainTab.shop));
        game.Game.Step(30);
        game.Game.Drag(OnMap, OnMap + new Vector2(by, 0));
        game.Game.Step(30);
        Assert.Equal((to, (MainTab.home - to) * 720f), (home.currentTab, Strip));
    }

    [Fact]
    public void A_drag_up_or_down_moves_the_map_alone()
    {
        BeginDrag(OnMap);
        DragBy(new(0, 40), new(-40, 20));
        LetGo();

        Assert.Equal((MainTab.home, 0), (home.currentTab, Strip));
    }

    [Fact]
    public void A_swipe_over_the_play_button_is_no_tap()
    {
        var button = PlayButton.OnStage;
        BeginDrag(button);
        DragBy(new Vector2(-40, -9));
        LetGo();
        Assert.Equal((MainTab.team, false), (home.currentTab, MapGame.IsOpen<LevelPreviewWindow>()));

        home.ShowShopTab();
        game.Game.Tap(game.Screen.Visible<TabButton>().ElementAt(2));
        game.Game.Step(30);
        game.Game.Tap(PlayButton.OnStage);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
    }

    [Fact]
    public void The_buttons_of_the_bar_stand_where_their_widths_put_them() =>
        Assert.Equal([65.5, 196.4, 360, 523.6, 654.5], game.Screen.Visible<TabButton>().Select(button => Math.Round(button.OnStage.X, 1)));

    /// <summary>An entry of a page, which asks its event every second how it stands.</summary>
    sealed class Entry(string page, List<string> log) : Node
    {
        protected override void OnShown()
        {
            log.Add($"{page} opens");
            After(1, () => Every(1, () => log.Add($"{page} asks")));
        }

        protected override void OnHidden() => log.Add($"{page} closes");
    }

    [Fact]
    public void Only_pages_that_are_seen_are_open_and_awake()
    {
        var log = new List<string>();
        foreach (var page in game.Screen.All<MainGroup_SubUI>().ToArray()) page.Add(new Entry(page.GetType().Name["MainGroup_".Length..], log));
        game.Game.Step(70);
        game.Game.Tap(game.Screen.Visible<TabButton>().First());
        game.Game.Step(30);
        Assert.Equal(["Home opens", "Home asks", "Ranking opens", "Shop opens", "Home closes", "Ranking closes"], log);

        log.Clear();
        game.Game.Step(300);
        Assert.Equal(["Shop asks"], log.Distinct());
    }

    /// <summary>Closing the page meanwhile must not lose the new level.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_play_button_names_the_old_level_until_the_map_has_shown_the_new_one(bool leaves)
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
            while (!button.Shown) game.Game.Step();
        }
        else game.Game.Step(10);
        Assert.Equal("Level 7", button.Caption.Value);
    }

    /// <summary>A chest waits at the tenth and the fiftieth, but they are levels like all others, and may be hard.</summary>
    [Theory]
    [InlineData(9, LevelDifficulty.normal, "Level 10", "ui/button-green")]
    [InlineData(49, LevelDifficulty.veryHard, "Level 50", "ui/button-red")]
    public void The_play_button_names_the_level_and_says_how_hard_it_is(int level, LevelDifficulty difficulty, string name, string look)
    {
        ProgressManager.Instance.levels[level].difficulty = difficulty;

        ComeTo(level);

        Assert.Equal((name, look), (PlayButton.Caption.Value.Replace('\u00a0', ' '), PlayButton.Image));
    }

    void ComeTo(int level)
    {
        game.Reach(level);
        PlayerDataManager.Instance.NotifyRefresh();
        game.Game.Step();
    }

    [Fact]
    public void After_the_last_level_the_player_is_told_that_more_will_come()
    {
        ComeTo(ProgressManager.LevelCount);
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
    public void The_bar_says_how_many_lives_there_are_and_when_the_next_one_comes(int lives, int secondsAgo, int minutesWithoutEnd, string expected)
    {
        var player = PlayerDataManager.Instance;
        player.AddInfiniteLifeHours(minutesWithoutEnd / 60f);
        player.inventory.live.Value = lives;
        player.mLiveRestoreTime.Value = Clock.Now.AddSeconds(-secondsAgo);
        home.Active = false;
        home.Active = true;

        var texts = game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First().Visible<Text>().Select(text => text.Value);
        Assert.Equal(expected, string.Join(' ', texts.Where(text => text != "").OrderBy(text => text.Length)));
    }

    [Theory]
    [InlineData(4, true)]
    [InlineData(5, false)]
    public void Lives_are_offered_to_those_who_lack_some(int lives, bool offered)
    {
        PlayerDataManager.Instance.inventory.live.Value = lives;

        game.Game.Tap(game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().First());

        Assert.Equal(offered, MapGame.IsOpen<BuyLiveWindow>());
        Assert.Equal(!offered, MapGame.IsOpen<TeamLivesJoinWindow>());
    }

    [Fact]
    public void The_settings_are_counted_when_they_are_opened()
    {
        var before = game.Game.Device.Calls.Count;

        game.Game.Tap(game.Screen.Visible<Button>().Single(button => button.Visible<Picture>().Any(picture => picture.Image == "ui/settings")));

        Assert.True(MapGame.IsOpen<SettingWindow>());
        Assert.Single(game.Game.Device.Calls.Skip(before), call => call.StartsWith("SetAdjustEvent"));
    }

    [Fact]
    public void The_coins_lead_to_the_shop_page()
    {
        game.Game.Tap(game.Screen.Visible<TopBarWidget>().Single().Visible<Pill>().Last());

        Assert.Equal(MainTab.shop, home.currentTab);
        Assert.Single(AudioManager.Instance.SoundAudio!.Now.ToArray(), static sound => sound.Clip.Name == "sound_button_clicked");
    }
}

using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>Mini games that are levels with a time limit.</summary>
public sealed class AgainstTheClockTests : FlowTests
{
    const int Second = 60;

    static SmallGameManager Games => SmallGameManager.Instance;
    static TimeLimitedLevelGamingWindow Display => TimeLimitedLevelGamingWindow.Instance!;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    /// <summary>Starts the first timed level, which lasts a minute, and closes its guide.</summary>
    /// <param name="won">Number of normal levels that the player has won.</param>
    void Begin(int won = 3)
    {
        foreach (var level in ProgressManager.Instance.levels.Take(won)) level.stars = 3;
        ProgressManager.Instance.UpdateCurrentLevel();
        Games.UnlockByLevel();
        Games.Current = Games.GetFirstUndone();
        GamePlay.mLevelInfo = TimeLimitedLevelManager.Instance.GetLevel(0);
        Gallery.Scenes["level_GamePlay"](0);
        game.Step(30);
        foreach (var guide in game.Screen.All<GuideWindow>().ToArray()) guide.Active = false;
        Display.RestartCountdown(revived: false);
    }

    string Time => Display.Visible<Text>().First().Value;

    static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };

    void MeetGoal()
    {
        foreach (var goal in game.Board.mTargetList) goal.collected = goal.arrived = goal.required;
        game.Step(Second);
    }

    void Stop()
    {
        game.Tap(Display.Visible<TextButton>().Single());
        game.Step(3 * Second);
    }

    /// <summary>Otherwise the home screen would be bright for a moment.</summary>
    [Fact]
    public void The_preview_stays_open_until_the_loading_screen_covers_it()
    {
        Progress.UpdateLevelStars(2, 3);
        Games.UnlockByLevel();
        var preview = Open<SmallGamePreviewWindow>();
        Wait(1);
        Tap(preview, "FlowerGo");

        Assert.Equal(SceneId.level_GamePlay, LevelManager.Instance.targetScene);
        Assert.True(preview is { Shown: true, Alpha: 1 });
    }

    [Fact]
    public void After_the_time_has_run_out_the_player_can_get_15_more_seconds_once_per_attempt()
    {
        game.Device.Ads.HasAdverts = true;
        Begin();
        Assert.Equal("01:00", Time);
        game.Step(60 * Second + 10);
        Assert.Equal("00:00", Time);
        game.Step(2 * Second);
        Assert.True(IsOpen<SmallGameFailWindow>());

        Display.RestartCountdown(revived: true);
        PanelHelper.HidePanel<SmallGameFailWindow>();
        Assert.Equal("00:15", Time);
        game.Step(17 * Second + 10);
        Assert.True(IsOpen<SmallGameFailWindow>());
        Assert.True(Display.WasRevived);

        var buttons = PanelHelper.GetPanel<SmallGameFailWindow>()!.Visible<TextButton>();
        game.Tap(buttons.Single(static button => button.Image == "ui/button-green"));
        game.Step(30);
        Assert.Equal(("01:00", false), (Time, Display.WasRevived));
    }

    /// <summary>For example, the message that the disk is full can open at any time.</summary>
    [Fact]
    public void The_clock_stands_still_while_a_window_covers_the_level()
    {
        Begin();
        PanelHelper.ShowPanel<InfoTipWindow>();
        game.Step(5 * Second);
        Assert.Equal("01:00", Time);
        PanelHelper.HidePanel<InfoTipWindow>();
        game.Step(2 * Second);
        Assert.NotEqual("01:00", Time);
    }

    [Fact]
    public void A_guide_darkens_the_whole_level()
    {
        Begin();
        PanelHelper.ShowPanel<GuideWindow_Simple>(static window => window.Setup(new()));
        game.Step(Second / 2);
        Assert.Equal(GuideWindow.Dark, BGImageSize.Instance!.Light);

        PanelHelper.HidePanel<GuideWindow_Simple>();
        game.Step();
        Assert.Equal(1, BGImageSize.Instance.Light);
    }

    /// <summary>The board can still be moving when the time is up.</summary>
    [Fact]
    public void No_guide_opens_over_the_window_for_a_lost_level()
    {
        Begin();
        game.Step(62 * Second + 10);
        Assert.True(IsOpen<SmallGameFailWindow>());
        var (x, y) = (game.Board.mBorder.minX, game.Board.mBorder.minY);
        for (var right = 0; right < 2; right++)
            game.Board.DamageChainsAt(x + right, y, EItemType.rocket, EColorType.none, activatable: true, countGoals: false);
        game.Step(Second);
        Assert.False(IsOpen<TestBGuide_Combine>());

        Display.RestartCountdown(revived: true);
        PanelHelper.HidePanel<SmallGameFailWindow>();
        game.Step(Second);
        Assert.True(IsOpen<TestBGuide_Combine>());
    }

    /// <summary>The level stays open behind the loading screen for a second.</summary>
    [Fact]
    public void A_level_that_the_player_leaves_when_the_time_runs_out_is_not_lost()
    {
        Begin();
        game.Step(61 * Second + 20);
        Display.OnEscape();
        game.Step(50);
        Assert.False(IsOpen<SmallGameFailWindow>());
    }

    [Fact]
    public void Reaching_the_goal_stops_the_clock_and_pays_the_prize_once()
    {
        Begin();
        MeetGoal();
        var time = Time;
        game.Step(5 * Second);
        Assert.Equal(time, Time);
        Display.OnEscape();                                  // the window can't be closed before the prize is paid
        Assert.NotEqual(SceneId.level_Main, LevelManager.Instance.targetScene);

        var coins = Coins;
        game.Tap(Display.Visible<TextButton>().Single());
        Assert.Equal(coins + SmallGameEntry.Coins, Coins);    // nothing is lost if the program ends before the window opens
        game.Step(3 * Second);
        Assert.True(IsOpen<SmallGameWinWindow>());
        Games.CompleteCurrent();
        Assert.Equal(coins + SmallGameEntry.Coins, Coins);
        Assert.Null(Games.GetFirstUndone());
    }

    [Fact]
    public void The_hand_that_points_to_the_stop_button_is_inside_the_screen()
    {
        Begin();
        MeetGoal();
        game.Screen.Layout();
        Assert.All(
            Display.Visible<GuideHand>().Single().Visible<Picture>(),
            part => Assert.InRange(part.BoxIn(game.Screen).Bottom, 0, game.Screen.Box.Height));
    }

    [Fact]
    public void A_timed_level_played_in_the_editor_pays_nothing()
    {
        Begin(won: 12);                                      // after so many levels, videos double prizes
        (Games.Current, var coins) = (null, Coins);
        MeetGoal();
        Stop();
        var window = PanelHelper.GetPanel<SmallGameWinWindow>()!;
        Assert.Equal((coins, "Claim"), (Coins, window.Visible<TextButton>().Single().Caption.Value));
        Assert.DoesNotContain(window.Visible<Text>(), static text => text.Value == "50");
    }

    /// <summary>The goal was reached just after the time had run out.</summary>
    [Fact]
    public void A_player_who_gets_more_time_after_reaching_the_goal_can_still_win()
    {
        Begin();
        game.Step(62 * Second + 10);
        MeetGoal();
        Display.RestartCountdown(revived: true);
        PanelHelper.HidePanel<SmallGameFailWindow>();
        game.Step(Second);
        Stop();
        Assert.True(IsOpen<SmallGameWinWindow>());
    }

    /// <summary>Timed levels are counted from 0, like normal levels.</summary>
    [Fact]
    public void The_time_for_a_timed_level_is_not_saved_for_the_normal_level_with_the_same_index()
    {
        PassTimeManager.Instance.Load();
        Begin();
        game.Step(2 * Second);
        MeetGoal();
        Assert.DoesNotContain(game.Device.Calls, static call => call.Contains("group_time"));
    }

    void Claim()
    {
        game.Tap(PanelHelper.GetPanel<SmallGameWinWindow>()!.Visible<TextButton>().Single());
        game.Step(Second);
    }

    [Fact]
    public void After_the_first_timed_level_the_next_normal_level_starts_without_costing_a_life()
    {
        Begin();
        var lives = PlayerDataManager.Instance.inventory.live.Value;
        MeetGoal();
        Stop();
        Claim();
        Assert.Equal(
            (3, LevelKind.normal, lives),
            (GamePlay.mLevelInfo!.index, GamePlay.mLevelInfo.kind, PlayerDataManager.Instance.inventory.live.Value));
        Assert.NotNull(GameWindow.Instance);
    }

    /// <summary>Timed levels need no life. They can also be started from the home screen, after the last life is lost.</summary>
    [Fact]
    public void After_the_first_timed_level_a_player_without_a_life_returns_to_the_map()
    {
        Begin();
        PlayerDataManager.Instance.inventory.live.Value = 0;
        MeetGoal();
        Stop();
        Claim();
        Assert.Equal((SceneId.level_Main, null), (LevelManager.Instance.targetScene, GameWindow.Instance));
    }

    [Theory]
    [InlineData("", "", 2, new int[0])]
    [InlineData("", "", 50, new[] { 0, 1, 2, 3, 4 })]
    [InlineData("1,,3,", "0,", 36, new[] { 1, 3, 2 })]
    public void Each_timed_level_is_unlocked_at_its_own_level(string undone, string done, int level, int[] open)
    {
        var store = new Store();
        store.Set("zoba_KeyUnDone_SmallGameManager", undone);
        store.Set("zoba_KeyHasDone_SmallGameManager", done);
        using var other = TestGame.Start(store: store);
        ProgressManager.Instance.UpdateLevelStars(level - 1, 3);
        foreach (var one in ProgressManager.Instance.levels.Take(level)) one.stars = 3;
        ProgressManager.Instance.UpdateCurrentLevel();
        Games.UnlockByLevel();
        Assert.Equal(
            string.Concat(open.Select(static id => $"{id},")),
            $"{store.Get("zoba_KeyUnDone_SmallGameManager", "")}".Replace(",,", ","));
    }
}

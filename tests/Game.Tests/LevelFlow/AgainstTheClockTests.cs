using Cubegrove.Game.MiniGames;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Tests.LevelFlow;

/// <summary>The small games: levels against the clock.</summary>
public sealed class AgainstTheClockTests : FlowTests
{
    const int Second = 60;

    static SmallGameManager Games => SmallGameManager.Instance;
    static TimeLimitedLevelGamingWindow Display => TimeLimitedLevelGamingWindow.Instance!;
    static int Coins => PlayerDataManager.Instance.inventory.gold;

    /// <summary>The first one, a minute long, as it begins after its guide.</summary>
    void Begin(int level = 3)
    {
        foreach (var one in ProgressManager.Instance.levels.Take(level)) one.stars = 3;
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

    [Fact]
    public void The_time_runs_out_and_a_video_gives_some_more_once_in_each_try()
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

        game.Tap(PanelHelper.GetPanel<SmallGameFailWindow>()!.Visible<TextButton>().Single(static button => button.Image == "ui/button-green"));
        game.Step(30);
        Assert.Equal(("01:00", false), (Time, Display.WasRevived));
    }

    [Fact]
    public void The_clock_stands_still_at_the_goal_and_the_prize_comes_once()
    {
        Begin();
        MeetGoal();
        var time = Time;
        game.Step(5 * Second);
        Assert.Equal(time, Time);
        Display.OnEscape();                                      // nobody leaves what is won
        Assert.NotEqual(SceneId.level_Main, LevelManager.Instance.targetScene);

        var coins = Coins;
        Stop();
        Assert.True(IsOpen<SmallGameWinWindow>());
        Assert.Equal(coins + SmallGameEntry.Coins, Coins);
        Games.CompleteCurrent();
        Assert.Equal(coins + SmallGameEntry.Coins, Coins);
        Assert.Null(Games.GetFirstUndone());
    }

    [Fact]
    public void Who_only_tries_it_in_the_editor_is_not_paid()
    {
        Begin(level: 12);                                        // from there on videos double prizes
        (Games.Current, var coins) = (null, Coins);
        MeetGoal();
        Stop();
        var window = PanelHelper.GetPanel<SmallGameWinWindow>()!;
        Assert.Equal((coins, "Claim"), (Coins, window.Visible<TextButton>().Single().Caption.Value));
        Assert.DoesNotContain(window.Visible<Text>(), static text => text.Value == "50");
    }

    /// <summary>The last box broke when the clock had just run out.</summary>
    [Fact]
    public void Who_gets_more_time_with_the_goal_reached_can_stop_the_clock()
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

    [Fact]
    public void The_first_one_leads_on_to_the_next_level_and_costs_no_life()
    {
        Begin();
        var lives = PlayerDataManager.Instance.inventory.live.Value;
        MeetGoal();
        Stop();
        game.Tap(PanelHelper.GetPanel<SmallGameWinWindow>()!.Visible<TextButton>().Single());
        game.Step(Second);
        Assert.Equal((3, LevelKind.normal, lives), (GamePlay.mLevelInfo!.index, GamePlay.mLevelInfo.kind, PlayerDataManager.Instance.inventory.live.Value));
        Assert.NotNull(GameWindow.Instance);
    }

    [Theory]
    [InlineData("", "", 2, new int[0])]
    [InlineData("", "", 50, new[] { 0, 1, 2, 3, 4 })]
    [InlineData("1,,3,", "0,", 36, new[] { 1, 3, 2 })]
    public void Each_opens_at_its_level(string undone, string done, int level, int[] open)
    {
        var store = new Store();
        store.Set("zoba_KeyUnDone_SmallGameManager", undone);
        store.Set("zoba_KeyHasDone_SmallGameManager", done);
        using var other = TestGame.Start(store: store);
        ProgressManager.Instance.UpdateLevelStars(level - 1, 3);
        foreach (var one in ProgressManager.Instance.levels.Take(level)) one.stars = 3;
        ProgressManager.Instance.UpdateCurrentLevel();
        Games.UnlockByLevel();
        Assert.Equal(string.Concat(open.Select(static id => $"{id},")), $"{store.Get("zoba_KeyUnDone_SmallGameManager", "")}".Replace(",,", ","));
    }
}

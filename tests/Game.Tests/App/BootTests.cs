using System.Text.Json.Nodes;
namespace Cubegrove.Game.Tests.App;

public sealed class BootTests : IDisposable
{
    const int Second = 60;

    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    SceneId? Scene => game.Screen.Children.ToArray().Select(SceneOf).LastOrDefault(scene => scene != null);

    static SceneId? SceneOf(Node node) => node switch
    {
        { Shown: false } => null,
        InitLoaded => SceneId.level_set_resolution,
        LoadScene => SceneId.level_Init,
        MapScene => SceneId.level_Main,
        LevelScene => SceneId.level_GamePlay,
        _ => null,
    };

    /// <summary>Starts the game, by default as a player who has opened it before.</summary>
    void Begin(bool isNew = false, int level = 0)
    {
        if (!isNew) game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        if (level > 0) game.Running.Store.Set("zvq_KeyGameProgress", string.Concat(Enumerable.Repeat("3,", level)));
        GameStart.Begin();
    }

    [Fact]
    public void A_new_player_accepts_the_privacy_policy_and_starts_the_first_level()
    {
        game.Device.HoldsMessages = true;
        Begin(isNew: true);
        game.Step(5 * Second);
        Assert.Equal(SceneId.level_Init, Scene);
        Assert.Equal("", UserNameManager.Instance.UserName);

        game.Device.HoldsMessages = false;
        game.Step(Second + 10);                              // the title screen has a minimum time
        Assert.Equal("", UserNameManager.Instance.UserName);

        game.Tap(PanelHelper.GetPanel<PrivacyWindow>()!.Visible<TextButton>().Single());
        Assert.Contains("SetPolicyResult 1", game.Device.Calls);
        game.Step(15);
        Assert.NotEqual("", UserNameManager.Instance.UserName);
        Assert.Equal(0, GamePlay.mLevelInfo!.index);

        game.Step(3 * Second - 5);
        Assert.Equal(SceneId.level_Init, Scene);
        game.Step(10);
        Assert.Equal((SceneId.level_GamePlay, SceneId.level_GamePlay), (Scene, LevelManager.Instance.targetScene));
        PassTimeManager.Instance.RecordPassTime(0, 30);      // measured without a visit to the map
        Assert.Contains(game.Device.Calls, static call => call.Contains("\"group_time\":30"));
    }

    [Theory]
    [InlineData(0, false, SceneId.level_GamePlay)]
    [InlineData(0, true, SceneId.level_Main)]
    [InlineData(3, false, SceneId.level_Main)]
    public void The_game_opens_the_map_after_the_first_win_or_when_the_host_asks_for_it(int level, bool hostAsksForMap, SceneId expected)
    {
        Begin(level: level);
        if (hostAsksForMap) game.Device.Send("DontEnterFirstLv");

        game.Step(4 * Second);

        Assert.Equal(expected, Scene);
    }

    [Fact]
    public void One_time_events_are_reported_only_at_the_first_start()
    {
        Begin();
        game.Step(4 * Second);
        var first = game.Device.Calls.Count(call => call.StartsWith("SetAdjustEvent"));
        game.Device.Calls.Clear();
        Begin();
        game.Step(4 * Second);

        Assert.NotEqual(0, first);
        Assert.DoesNotContain(game.Device.Calls, call => call.StartsWith("SetAdjustEvent"));
        Assert.Contains("""UserSet {"ab_test_value":"A"}""", game.Device.Calls);
    }

    /// <summary>The running version is number 157.</summary>
    [Theory]
    [InlineData(true, 0, 0, null)]
    [InlineData(true, 157, 157, null)]
    [InlineData(true, 158, 157, VersionPopMode.Pop_NoForcedUpdate)]
    [InlineData(true, 100, 158, VersionPopMode.Pop_ForcedUpdate)]
    [InlineData(false, 158, 158, null)]
    public void An_outdated_version_shows_a_notice_and_an_unsupported_one_stops_the_start(
        bool isOn, int newest, int oldest, VersionPopMode? expected)
    {
        var version = new JsonObject { ["main_check_update"] = isOn, ["version"] = newest, ["force_version"] = oldest };
        game.Running.Store.Set("OnlineParamDebug_version", version.ToJsonString());
        Begin();
        game.Step(Second);
        Assert.Equal(expected != null, VersionCheckManager.Instance.IsUpdateShown());

        game.Screen.Keys.Up(Key.Escape);
        game.Step(4 * Second);

        Assert.Equal(expected == VersionPopMode.Pop_ForcedUpdate ? SceneId.level_Init : SceneId.level_GamePlay, Scene);
    }

    [Fact]
    public void Switching_scenes_follows_the_planned_times_and_removes_the_listeners_of_the_old_scene()
    {
        Begin();
        game.Step(4 * Second);
        var heard = 0;
        LocalizationManager.Instance.LanguageChanged += () => heard++;
        PlayerDataManager.Instance.mAc_Refresh += () => heard++;
        var old = game.Running.Scenes.Latest!;

        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_Main);
        LevelManager.Instance.SwitchScene(SceneId.level_GamePlay, SceneId.level_GamePlay);    // too soon
        LocalizationManager.Instance.SetLanguage(LanguageType.German);
        PlayerDataManager.Instance.NotifyRefresh();
        Assert.Equal(0, heard);

        game.Step(Second - 1);
        Assert.False(old.Destroyed);
        game.Step(2);
        Assert.True(old.Destroyed);
        game.Step(6);
        Assert.Equal(SceneId.level_Main, Scene);
        Assert.True(LoadingWindow.mIsLoading);
        game.Step(36);
        Assert.False(LoadingWindow.mIsLoading);
        Assert.Equal(0, ParticleMgr.Instance.CountWaiting);
        Assert.True(LevelManager.Instance.IsBackFromGamePlayToMain());

        LevelManager.Instance.SwitchScene(SceneId.level_Main, SceneId.level_GamePlay);
        game.Step(71);
        Assert.Equal(0, ParticleMgr.Instance.CountWaiting);
        game.Step(2);
        Assert.Equal(74, ParticleMgr.Instance.CountWaiting);
    }
}

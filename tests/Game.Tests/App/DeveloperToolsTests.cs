using Cubegrove.Game.Backend;
using Cubegrove.Game.Editor;
using Cubegrove.Game.Settings;
namespace Cubegrove.Game.Tests.App;

public sealed class DeveloperToolsTests : FlowTests
{
    public DeveloperToolsTests() => game.Screen.Add(new PanelHelper());

    static bool IsOpen<T>() where T : WindowBase => PanelHelper.GetPanel<T>() is { Active: true };

    void Press(WindowBase window, string caption) =>
        game.Tap(window.All<ToolButton>().Single(button => button.Caption.Value.StartsWith(caption)));

    void Type(WindowBase window, string name, string text)
    {
        game.Tap(window.All<NumberField>().Single(field => field.ToString() == name).All<InputField>().Single());
        game.Screen.Keys.Type(text);
        game.Screen.Keys.Down(Key.Enter);
        game.Step();
    }

    [Fact]
    public void The_eighth_tap_on_the_ribbon_of_the_language_window_opens_the_developer_tools()
    {
        var languages = Open<LanguageSwitchWindow>();
        Wait(.5f);
        var ribbon = languages.All<Picture>().First(static picture => picture.Image == "ui/ribbon-red");
        for (var tap = 1; tap <= 8; tap++)
        {
            Assert.False(IsOpen<DeveloperDebuggingWindow>());
            game.Tap(ribbon);
        }
        Assert.True(IsOpen<DeveloperDebuggingWindow>());
    }

    [Theory]
    [InlineData("5", 5)]
    [InlineData("", 0)]
    [InlineData("0", 0)]
    [InlineData("99999", 0)]
    [InlineData("x", 0)]
    public void Typing_a_level_number_marks_the_level_as_won(string typed, int nextIndex)
    {
        Type(Open<DeveloperDebuggingWindow>(), "关卡", typed);
        Assert.Equal(nextIndex, Progress.currentLevelIndex);
        Assert.Equal(Math.Max(0, nextIndex - 1), GamePlay.mGameStatus.mapShownLevel);
    }

    [Fact]
    public void A_new_test_user_keeps_only_the_typed_test_value()
    {
        inventory.gold.Value = 500;
        PlayerDataManager.Instance.StartLivesRegeneration();
        var window = Open<TestUserWidget>();
        window.All<InputField>().First().Value = "abc";
        Press(window, "新用户");
        Wait(1.1f);                                          // the game continues until the developer closes it
        Assert.Equal("abc", game.Running.Store.Get("_KeyTestValue_TestUserManager", ""));
        using var again = TestGame.Start(store: game.Running.Store);
        Assert.Equal(("abc", 100), (TestUserManager.Instance.TestValue, PlayerDataManager.Instance.inventory.gold.Value));
    }

    [Fact]
    public void The_frame_rate_is_shown_in_every_scene_until_it_is_switched_off()
    {
        Press(Open<DeveloperDebuggingWindow>(), "帧率");
        Wait(1.1f);
        Assert.True(IsOpen<FPSWindow>());
        Assert.InRange(int.Parse(PanelHelper.GetPanel<FPSWindow>()!.All<Text>().Single().Value), 59, 61);
        Press(Open<DeveloperDebuggingWindow>(), "帧率");
        Assert.False(IsOpen<FPSWindow>());
    }

    [Fact]
    public void A_table_changed_by_a_developer_takes_effect_at_once()
    {
        var window = Open<OnlineParamWidget>();
        var row = window.All<OnlineParamElement>().Single(static element => element.All<Text>().First().Value == "misc_config");
        var own = row.All<InputField>().Last();
        own.TakeFocus();
        own.Value = """{ "cube_party": 777 }""";
        game.Screen.Keys.Down(Key.Enter);
        game.Step();
        Assert.Equal(777, MiscConfigManager.GetCubePartyUnlockLevel());
    }

    [Fact]
    public void Every_second_press_finds_a_piece_of_the_running_puzzle()
    {
        var puzzle = PuzzleActivityManager.Instance.Puzzles[0];
        var window = Open<DeveloperDebuggingWindow>();
        void FindPiece()
        {
            Wait(.5f);                                       // so that the next tap is not a double click
            Press(window, "拼图碎片");
        }
        FindPiece();
        FindPiece();
        Assert.Empty(puzzle.GotPieces);

        EventGate.Open();
        puzzle.Date = puzzle.Date with { Period = new(Clock.Now.AddDays(-1), Clock.Now.AddDays(1)) };
        PuzzleActivityManager.Instance.TryStart();
        FindPiece();
        Assert.False(IsOpen<SimpleInfoTipWindow>());
        FindPiece();
        Assert.True(IsOpen<SimpleInfoTipWindow>());
        Assert.Single(puzzle.GotPieces);
    }
}

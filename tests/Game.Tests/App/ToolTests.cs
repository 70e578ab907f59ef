using Cubegrove.Engine.Pictures;
namespace Cubegrove.Game.Tests.App;

public sealed class ToolTests : IDisposable
{
    readonly TestGame game = TestGame.Start();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(-1, "00:00")]
    [InlineData(59, "00:59")]
    [InlineData(3599, "59:59")]
    [InlineData(3600, "01:00:00")]
    [InlineData(86399, "23:59:59")]
    [InlineData(360000, "100:00:00")]
    public void FormatSeconds_shows_hours_only_when_needed(int seconds, string expected) =>
        Assert.Equal(expected, GameUtils.FormatSeconds(seconds));

    [Theory]
    [InlineData(90000, "1d 1h")]
    [InlineData(86459, "1d")]
    [InlineData(59, "00:59")]
    [InlineData(0, "Beendet")]
    public void A_countdown_shows_days_first_and_a_clock_on_the_last_day(int seconds, string expected)
    {
        var clock = Countdown.New(() => seconds);
        game.Screen.Add(clock);
        game.Step();
        LocalizationManager.Instance.SetLanguage(LanguageType.German);
        game.Step();
        Assert.Equal(expected, clock.Caption.Value);
    }

    [Theory]
    [InlineData("1970-01-05", 0)]
    [InlineData("1970-01-11 23:59", 0)]
    [InlineData("1970-01-12", 1)]
    [InlineData("2023-09-10 12:00", 0)]
    [InlineData("2023-09-11", 1)]
    public void WeekParity_alternates_every_Monday(string date, int expected) =>
        Assert.Equal(expected, GameUtils.WeekParity(DateTime.Parse(date)));

    [Fact]
    public void CircleBrush_returns_the_nearest_cells_first()
    {
        var brush = CircleBrush.Instance;

        Assert.Equal([(0, 0), (-1, -1), (1, 1), (19, 6)], brush.GetOffsetsForRadii([0, -1, 1, 8, 1244, 1245]));
    }

    /// <summary>Managers are called for each cube that bursts, so garbage would add up.</summary>
    [Fact]
    public void Calling_the_managers_allocates_nothing() =>
        Assert.Equal(0, TestGame.Allocated(static () => Managers.Notify<IBoardListener>(static manager => manager.OnMovesLeft(0))));

    [Fact]
    public void Vibrations_that_follow_too_closely_are_skipped()
    {
        game.Device.CanVibrate = true;
        var shakes = ShakeManager.Instance;
        shakes.Load();
        var button = new Button("ui/close") { CountsEveryClick = true };
        var taps = 0;
        game.Screen.Add(button);
        game.Tap(button);                                    // has no handler yet
        button.Clicked += () => taps++;
        game.Tap(button);
        Assert.DoesNotContain("Vibrate 0", game.Device.Calls);

        shakes.SetEnabled(true);
        for (var i = 0; i < 7; i++) game.Tap(button);        // the seventh comes 0.1 seconds after the first
        shakes.Shake(ShakeKind.big, .1f);
        game.Tap(button);

        Assert.Equal(9, taps);
        Assert.Equal(["Vibrate 0", "Vibrate 1", "Vibrate 0"], game.Device.Calls.Where(call => call.StartsWith("Vibrate")));
    }

    [Fact]
    public void Bars_move_down_by_a_part_of_the_notch()
    {
        game.Screen.Resize(1080, 2400);
        game.Screen.UnsafeMargins = new(0, 100, 0, 0);

        Assert.Equal(100 / 1.5f * .64f, SafeAreaManager.GetTopInset(), .01f);
        Assert.Equal(0, SafeAreaManager.GetBottomInset());
    }

    public sealed class Cell : Node
    {
        public int Filled = -1;
        public Cell() => (Width, Height) = (100, 100);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_long_list_creates_cells_only_for_the_visible_items(bool sideways)
    {
        var fills = 0;
        var list = new UIWarpContent<Cell>(sideways)
        {
            Width = 400,
            Height = 400,
            PerLine = 4,
            onInitializeItem = (cell, index) => (cell.Filled, fills) = (index, fills + 1),
        };
        game.Screen.Add(list);
        list.RefreshList(1001);
        game.Step();
        Assert.Equal(24, list.Children.Length);
        Assert.Equal(list.Children[0].Box.Corner with { X = sideways ? 100 : 0, Y = sideways ? 0 : 100 }, list.Children[4].Box.Corner);

        list.Offset = 60;
        game.Step();
        Assert.Equal(24, fills);

        list.Offset = list.MaxOffset;
        game.Step();
        Assert.Equal(Enumerable.Range(988, 13), list.Visible<Cell>().Select(cell => cell.Filled).Order());
        Assert.Equal(24, list.Children.Length);

        list.RefreshList(3, toStart: true);
        game.Step();
        Assert.Equal([0, 1, 2], list.Visible<Cell>().Select(cell => cell.Filled).Order());
    }

    [Fact]
    public void A_cached_web_picture_is_not_replaced_by_null()
    {
        var icons = IconContainer.Instance;
        icons.CacheWebPicture("https://a", new Pixels(2, 2));
        icons.CacheWebPicture("https://a", null);

        Assert.Equal(2 / PictureTable.PixelsPerUnit, game.Running.Assets.Picture(icons.GetWebPicture("https://a")!).Size.X);
        Assert.Null(icons.GetWebPicture("https://b"));
        Assert.Null(icons.GetIcon("no-such-icon"));
        Assert.NotNull(icons.GetIcon("zvq_shopItem_Rocket"));
    }

    [Fact]
    public void A_picture_made_by_the_game_is_cached_under_its_name()
    {
        var icons = IconContainer.Instance;
        icons.CacheIcon("zvq_shopItem_Rocket", new Pixels(2, 2));
        icons.CacheIcon("puzzle", new Pixels(4, 4));
        icons.CacheIcon("puzzle", null);

        Assert.Equal(2 / PictureTable.PixelsPerUnit, game.Running.Assets.Picture(icons.GetIcon("zvq_shopItem_Rocket")!).Size.X);
        Assert.Null(icons.GetIcon("puzzle"));
    }

    [Theory]
    [InlineData(5, 3, 90, "5")]
    [InlineData(0, 3, 90, "×3")]
    [InlineData(0, 0, 45, "45m")]
    [InlineData(0, 0, 90, "1h30m")]
    [InlineData(0, 0, 1440, "24h")]
    [InlineData(0, 0, 1450, "1d")]
    [InlineData(0, 0, 1500, "1d1h")]
    [InlineData(0, 0, 0, "")]
    public void A_new_version_shows_its_first_prize(int coins, int hammers, int minutes, string expected)
    {
        VersionUpdateInfo info = new() { goldNum = coins, hammerNum = hammers, live_Infinite_Time = minutes };

        Assert.Equal((expected, expected != ""), (info.GetPrizeInfo().Count, info.HasPrize()));
    }

    [Fact]
    public void IsOver30Seconds_is_false_right_after_Mark()
    {
        Assert.True(PlaySessionClock.Instance.IsOver30Seconds());
        PlaySessionClock.Instance.Mark();
        Assert.False(PlaySessionClock.Instance.IsOver30Seconds());
    }

    [Fact]
    public void Opening_the_game_by_a_known_notification_is_reported()
    {
        foreach (var id in (string[])["", "2", "4"]) NotificationsManage.OnPushOpened(id);

        Assert.Single(game.Device.Calls, call => call.StartsWith("SetAdjustEvent"));
    }
}

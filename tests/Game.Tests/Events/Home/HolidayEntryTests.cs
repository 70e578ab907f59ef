namespace Cubegrove.Game.Tests.Events;

/// <summary>Entries of holiday events on the home screen and in the level preview.</summary>
public sealed class HolidayEntryTests : IDisposable
{
    readonly MapGame game = new(level: 30);

    public HolidayEntryTests() => EventGate.Open();

    public void Dispose() => game.Dispose();

    static ThanksgivingSeriesManager Series => ThanksgivingSeriesManager.Instance;

    static void Begin(EventManager holiday, int hours = 5) => holiday.BeginNow(hours: hours);

    /// <summary>Taps the last of the Thanksgiving buttons, which opens the series.</summary>
    void OpenSeries()
    {
        foreach (var window in game.Game.Windows.Where(static name => name.Contains("Series")).ToArray())
            PanelHelper.GetPanel(window)!.Active = false;
        game.Game.Step(61);
        game.Game.Tap(game.Screen.All<ThanksgivingHomeEntry>().Single().Visible<HomeEntry>().Last());
    }

    [Fact]
    public void The_Thanksgiving_entry_opens_the_series_while_it_runs_or_has_a_prize()
    {
        game.ShowHome();
        Assert.Empty(game.Screen.All<ThanksgivingHomeEntry>().Single().Visible<HomeEntry>());
        Begin(RunningGame.Get<ThanksgivingPackManager>(), hours: 100);
        OpenSeries();
        Assert.True(MapGame.IsOpen<ThanksgivingSeriesNoticeWindow>());

        Begin(Series);
        for (var i = 0; i < 5; i++) ((ILevelWonListener)Series).OnLevelWon(3);
        game.Game.MoveClock(TimeSpan.FromHours(6));
        OpenSeries();
        Assert.True(MapGame.IsOpen<ThanksgivingSeriesWindow>());

        Series.ClaimPrize();
        Begin(Series);
        game.Game.MoveClock(TimeSpan.FromHours(6));
        OpenSeries();
        Assert.False(MapGame.IsOpen<ThanksgivingSeriesWindow>());
    }

    /// <summary>The summer pack is available, but not bought yet.</summary>
    [Theory]
    [InlineData(false, "Unlocks at level 2147483647", "Unlocks at level 99999")]
    [InlineData(true, "This event is over.", "This event has not begun yet.")]
    public void A_summer_entry_opens_its_event_or_explains_why_it_is_closed(bool isReleased, string trail, string bells)
    {
        using var game = new MapGame(level: 30);
        if (isReleased) EventGate.Open();
        Begin(RunningGame.Get<SummerDayPackManager>());
        game.ShowHome();
        game.Game.Step(61);
        foreach (var (index, tip) in ((int, string)[])[(0, trail), (1, bells)])
        {
            TapEntry(index);
            Assert.Equal(tip, PanelHelper.GetPanel<SimpleInfoTipWindow>()!.Visible<Text>().Single().Value.Replace('\u00a0', ' '));
        }
        if (!isReleased) return;

        Begin(CollectActivityManager.Instance);
        TapEntry(1);
        Assert.True(MapGame.IsOpen<CollectActivityNoticeWindow>());
        PanelHelper.HidePanel<CollectActivityNoticeWindow>();
        CollectActivityManager.Instance.AddProgress(1);
        TapEntry(1);
        Assert.True(MapGame.IsOpen<CollectActivityWindow>());

        void TapEntry(int index)
        {
            game.Game.Tap(game.Screen.All<SummerDayHomeEntry>().Single().Visible<HomeEntry>().ElementAt(index));
            game.Game.Step(30);
        }
    }

    /// <summary>Its dates are in April, those of the festival in September.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_harbour_festival_leads_to_the_cherry_tree_only_while_it_can_bloom(bool runs)
    {
        Begin(FatherDayPackManager.Instance);
        if (runs) Begin(Snowman2021Manager.Instance);
        game.ShowHome();
        var preview = game.Game.Open<LevelPreviewWindow>(
            static window => window.SetLevel(ProgressManager.Instance.levels[30]),
            steps: 60);
        Assert.Equal(runs, preview.Visible<ActivityEntryDrop>().Any(static entry => entry.Image == "cherry/entry"));
    }

    /// <summary>On the smallest screen, with the highest window: a hard level, while the wheel of luck runs.</summary>
    [Fact]
    public void The_level_preview_leaves_room_for_the_dates_of_events()
    {
        using var game = TestGame.Start(now: "2023-09-10 12:00");
        Gallery.Scenes["HolidayPack"](60);
        game.Step(200);
        game.Screen.Layout();
        var preview = PanelHelper.GetPanel<LevelPreviewWindow>()!;
        Assert.Single(preview.Visible<LevelPreviewLuckDrawWidget>());
        var ribbon = preview.Visible<Picture>().Single(static picture => picture.Image == "ui/ribbon-violet").BoxIn(game.Screen);
        var dates = preview.Visible<ActivityEntryDrop>().SelectMany(static entry => entry.Visible<Text>());
        Assert.All(dates, text => Assert.InRange(text.BoxIn(game.Screen).Bottom, 0, ribbon.Y));
    }

    [Fact]
    public void In_the_level_preview_New_Year_shows_only_entries_of_its_own_events()
    {
        Begin(RunningGame.Get<MotherDayPackManager>());
        Begin(CollectActivityNewYear2023Manager.Instance);
        game.ShowHome();
        var preview = game.Game.Open<LevelPreviewWindow>(
            static window => window.SetLevel(ProgressManager.Instance.levels[30]),
            steps: 60);
        var entries = preview.Visible<ActivityEntryDrop>().ToArray();
        var all = Managers.All<ILevelEntrySource>().Where(static place => place.Festival == Festival.NewYear).ToArray();
        Assert.Equal(all.Length, entries.Length);

        game.Game.Tap(entries[Array.IndexOf(all, CollectActivityNewYear2023Manager.Instance)]);
        Assert.True(MapGame.IsOpen<CollectActivityNotice_NewYear_2023>());
    }
}

using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
using Cubegrove.Game.Shop;
using Cubegrove.Game.Tests.Map;
namespace Cubegrove.Game.Tests.Events;

/// <summary>Holidays on the home screen, and before levels.</summary>
public sealed class HolidayEntryTests : IDisposable
{
    readonly MapGame game = new(level: 30);

    public HolidayEntryTests() => EventGate.Open();

    public void Dispose() => game.Dispose();

    static ThanksgivingSeriesManager Series => ThanksgivingSeriesManager.Instance;

    static void Begin(EventManager holiday, int hours = 5) => holiday.Begin(new(Clock.Now, Clock.Now.AddHours(hours)));

    /// <summary>By its one button: nobody has filled the packs.</summary>
    void OpenSeries()
    {
        foreach (var window in game.Game.Windows.Where(static name => name.Contains("Series")).ToArray()) PanelHelper.GetPanel(window)!.Active = false;
        game.Game.Step(61);
        game.Game.Tap(game.Screen.All<ThanksgivingHomeEntry>().Single().Visible<HomeEntry>().Single());
    }

    [Fact]
    public void Thanksgiving_leads_to_its_series_as_long_as_something_waits_there()
    {
        game.ShowHome();
        Assert.Empty(game.Screen.All<ThanksgivingHomeEntry>().Single().Visible<HomeEntry>());
        Begin(RunningGame.Get<ThanksgivingPackManager>(), hours: 100);
        OpenSeries();
        Assert.True(MapGame.IsOpen<ThanksgivingSeriesNoticeWindow>());

        Begin(Series);
        for (var i = 0; i < 5; i++) ((IWinsWithLevel)Series).OnLevelWon(3);
        game.Game.Sleep(TimeSpan.FromHours(6));
        OpenSeries();
        Assert.True(MapGame.IsOpen<ThanksgivingSeriesWindow>());

        Series.ClaimPrize();
        Begin(Series);
        game.Game.Sleep(TimeSpan.FromHours(6));
        OpenSeries();
        Assert.False(MapGame.IsOpen<ThanksgivingSeriesWindow>());
    }

    [Fact]
    public void Before_levels_New_Year_calls_only_for_what_is_its_own()
    {
        Begin(RunningGame.Get<MotherDayPackManager>());
        Begin(CollectActivityNewYear2023Manager.Instance);
        game.ShowHome();
        PanelHelper.ShowPanel<LevelPreviewWindow>(static window => window.SetLevel(ProgressManager.Instance.levels[30]));
        game.Game.Step(60);
        var entries = PanelHelper.GetPanel<LevelPreviewWindow>()!.Visible<ActivityEntryDrop>().ToArray();
        var all = Managers.All<IStandsBeforeLevel>().Where(static place => place.Festival == Festival.NewYear).ToArray();
        Assert.Equal(all.Length, entries.Length);

        game.Game.Tap(entries[Array.IndexOf(all, CollectActivityNewYear2023Manager.Instance)]);
        Assert.True(MapGame.IsOpen<CollectActivityNotice_NewYear_2023>());
    }
}

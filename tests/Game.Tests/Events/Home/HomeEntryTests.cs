using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Events;

public sealed class HomeEntryTests
{
    class Sample : IHomeEntrySource
    {
        public HomeSign? Sign => new("ui/cup", 90000) { Part = .5f };
        public void OnTapped() { }
    }

    sealed class A : Sample; sealed class B : Sample; sealed class C : Sample; sealed class D : Sample; sealed class E : Sample;
    sealed class F : Sample; sealed class G : Sample; sealed class H : Sample; sealed class I : Sample; sealed class J : Sample;
    sealed class K : Sample; sealed class L : Sample; sealed class M : Sample;

    /// <summary>Thirteen events run at once, as on a busy holiday, also on a low screen.</summary>
    [Theory]
    [InlineData(720, 1280)]
    [InlineData(1280, 800)]
    public void All_event_entries_fit_above_the_tab_bar(int width, int height)
    {
        using var game = new MapGame(level: 25);
        object[] samples =
        [
            new A(), new B(), new C(), new D(), new E(), new F(), new G(), new H(), new I(), new J(), new K(), new L(), new M(),
        ];
        foreach (var sample in samples) Managers.Add(sample);
        game.Screen.Resize(width, height);
        game.ShowHome();
        game.Game.Step(60);

        HomeEntry[] entries = [.. game.Screen.Visible<HomeEntry>().Where(static entry => !entry.IsOffer)];
        var places = entries.Select(static entry => entry.OnStage.Y).ToArray();
        Assert.Equal(13, places.Length);
        Assert.Equal(places.Order(), places);
        var label = entries[^1].Visible<Text>().Single(static text => text.Value == "1d 1h");
        Assert.True(label.OnStage.Y < game.Screen.Box.Height - TabBar.ReservedHeight, $"{label.OnStage.Y}");
    }

    /// <summary>
    /// From Thursday to Friday the task of the day changes, a short winning streak ends and a long one begins, and a lava run ends.
    /// </summary>
    [Fact]
    public void The_open_home_screen_switches_to_the_events_of_the_new_day_at_midnight()
    {
        using var game = new MapGame(level: 600, now: "2026-05-07 23:50:00");
        MapUpkeep.Run(MapUpkeep.Table);
        game.ShowHome();
        var lava = LavaActivityManager.Instance;
        lava.StartRun();
        Assert.Equal((true, null), (lava.IsStarted, HomeEntry.Of(KeyActivityManager.Instance)));
        game.Game.MoveClock(TimeSpan.FromMinutes(11));
        game.Game.Step(2);

        Assert.Equal(
            (DayOfWeek.Friday, 120),
            (EveryDayActivityManager.Instance.CurrentTask?.Weekday, WinningStreakDataManager.Instance.MaxProgress));
        Assert.NotNull(HomeEntry.Of(KeyActivityManager.Instance));
        Assert.Equal((false, true), (lava.IsStarted, lava.IsRunning));
    }

    [Theory]
    [InlineData(typeof(PlantTreeManager))]
    [InlineData(typeof(FatherDayPackManager))]
    [InlineData(typeof(ThanksgivingPackManager))]
    public void Some_events_replace_the_mini_games_on_the_home_screen(Type manager)
    {
        using var game = new MapGame(level: 25);
        SmallGameManager.Instance.UnlockByLevel();
        game.ShowHome();
        game.Game.Step(60);
        Assert.NotNull(HomeEntry.Of(SmallGameManager.Instance));
        Managers.All<EventManager>().Single(other => other.GetType() == manager).BeginNow(days: 1);
        game.Game.Step(61);
        Assert.Null(HomeEntry.Of(SmallGameManager.Instance));
    }
}

using Cubegrove.Game.MiniGames;
namespace Cubegrove.Game.Tests.Events;

public sealed class PlantTreeTests : IDisposable
{
    readonly MapGame game = new(level: 60, now: "2022-05-10 12:00", opener: nameof(PlantTreeManager));
    readonly PlantTreeManager tree = PlantTreeManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public PlantTreeTests()
    {
        EventGate.Open();
        VisitMap();
        game.ShowHome();
    }

    public void Dispose() => game.Dispose();

    static void VisitMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Wait(float seconds) => game.Game.Step((int)MathF.Round(seconds * 60));

    PlantTreeWindow Open()
    {
        ((IHomeEntrySource)tree).OnTapped();
        return PanelHelper.GetPanel<PlantTreeWindow>()!;
    }

    static string[] Texts(PlantTreeWindow window) => [.. window.Visible<Text>().Select(static text => text.Value)];
    string Localise(string key) => game.Game.Localise(key);
    TextButton Button(PlantTreeWindow window) => window.Visible<TextButton>().Single();

    void GrowTo(int stage)
    {
        while (tree.TreeProgress < stage)
        {
            MapGame.Win(5);
            tree.GrowUp();
            game.Game.MoveClock(TimeSpan.FromDays(1));
            VisitMap();
        }
    }

    [Fact]
    public void The_tree_grows_once_a_day_after_five_wins()
    {
        MapGame.Win(5);
        var window = Open();
        Wait(2.1f);
        Assert.Equal(0, tree.TreeProgress);
        Wait(.2f);
        Assert.Equal(1, tree.TreeProgress);
        Wait(.6f);
        Assert.Contains("100", Texts(window));
        Assert.Contains(Localise("WaterTomorrow"), Texts(window));

        window.Active = false;
        MapGame.Win(5);
        Open();
        Wait(3);
        Assert.Equal(1, tree.TreeProgress);

        window.Active = false;
        game.Game.MoveClock(TimeSpan.FromDays(1));           // the home screen stays open over midnight
        Wait(.1f);
        Open();
        Wait(1);
        Assert.Contains(Localise("Win5ToWater"), Texts(window));
    }

    /// <summary>The win after midnight counts for the new day, even without a visit to the map in between.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Wins_of_yesterday_do_not_count_for_today(bool visitsMapBetween)
    {
        MapGame.Win(4);
        game.Game.MoveClock(TimeSpan.FromDays(1));
        if (visitsMapBetween) VisitMap();
        MapGame.Win(1);
        VisitMap();
        Open();
        Wait(3);
        Assert.Equal((0, 1), (tree.TreeProgress, tree.LevelProgress));
    }

    [Fact]
    public void The_window_ignores_input_while_the_tree_grows_but_not_after_it_was_reopened()
    {
        MapGame.Win(5);
        var window = Open();
        Wait(2.4f);
        window.OnEscape();
        game.Game.Tap(Button(window));
        Wait(.1f);
        Assert.True(window.Shown);
        window.Active = false;

        Open();
        Wait(.5f);
        game.Game.Tap(Button(window));
        Wait(.5f);
        Assert.True(MapGame.IsOpen<LevelPreviewWindow>());
        Assert.Equal(1, tree.TreeProgress);
    }

    [Theory]
    [InlineData(6, 1, 600)]                                  // fully grown before the end
    [InlineData(3, 20, 300)]
    [InlineData(0, 20, 0)]
    public void The_prize_is_paid_once_when_the_tree_is_grown_or_the_time_is_over(int stage, int days, int coins)
    {
        game.Game.MoveClock(TimeSpan.FromDays(-8));
        GrowTo(stage);
        Assert.Equal(stage == 6, tree.CanClaimPrize);
        game.Game.MoveClock(TimeSpan.FromDays(days));
        VisitMap();
        Assert.Equal(coins > 0, tree.IsValid);
        if (coins == 0) return;

        var (before, window) = (inventory.gold.Value, Open());
        Wait(.5f);
        Assert.Contains(Localise("YouDoIt"), Texts(window));
        window.OnEscape();
        var claim = Button(window);
        game.Game.Tap(claim);
        game.Game.Tap(claim);                                // a second, hasty tap
        Wait(.5f);
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
        Assert.Equal(before + coins, inventory.gold.Value);
        MapGame.Win(5);
        Assert.Equal((0, false), (tree.ClaimPrize().gold, tree.CanGrowUp));

        game.Game.MoveClock(TimeSpan.FromDays(20));
        VisitMap();
        Assert.False(tree.IsValid);
    }

    [Fact]
    public void The_event_runs_only_after_its_release_and_replaces_the_mini_games_on_the_home_screen()
    {
        Assert.True(HomeEntry.Of(tree) != null && HomeEntry.Of(SmallGameManager.Instance) == null);
        using var other = new MapGame(level: 60, now: "2022-05-10 12:00");
        VisitMap();
        Assert.False(PlantTreeManager.Instance.IsValid);
    }
}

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
        ComeToMap();
        game.ShowHome();
    }

    public void Dispose() => game.Dispose();

    static void ComeToMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Wait(float seconds) => game.Game.Step((int)MathF.Round(seconds * 60));

    PlantTreeWindow Open()
    {
        ((IStandsOnHome)tree).OnTapped();
        return PanelHelper.GetPanel<PlantTreeWindow>()!;
    }

    static string[] Texts(PlantTreeWindow window) => [.. window.Visible<Text>().Select(static text => text.Value)];
    string Say(string key) => game.Game.Say(key);
    TextButton Button(PlantTreeWindow window) => window.Visible<TextButton>().Single();

    void GrowTo(int stage)
    {
        while (tree.TreeProgress < stage)
        {
            MapGame.Win(5);
            tree.GrowUp();
            game.Game.Sleep(TimeSpan.FromDays(1));
            ComeToMap();
        }
    }

    [Fact]
    public void Five_levels_on_one_day_let_the_tree_grow_once()
    {
        MapGame.Win(5);
        var window = Open();
        Wait(2.1f);
        Assert.Equal(0, tree.TreeProgress);
        Wait(.2f);
        Assert.Equal(1, tree.TreeProgress);
        Wait(.6f);
        Assert.Contains("100", Texts(window));
        Assert.Contains(Say("WaterTomorrow"), Texts(window));

        window.Active = false;
        MapGame.Win(5);
        Open();
        Wait(3);
        Assert.Equal(1, tree.TreeProgress);

        window.Active = false;
        game.Game.Sleep(TimeSpan.FromDays(1));               // the home screen stays open over midnight
        Wait(.1f);
        Open();
        Wait(1);
        Assert.Contains(Say("Win5ToWater"), Texts(window));
    }

    /// <summary>That of today counts, also if midnight has passed in it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Levels_of_yesterday_bring_no_water(bool beginsOnMap)
    {
        MapGame.Win(4);
        game.Game.Sleep(TimeSpan.FromDays(1));
        if (beginsOnMap) ComeToMap();
        MapGame.Win(1);
        ComeToMap();
        Open();
        Wait(3);
        Assert.Equal((0, 1), (tree.TreeProgress, tree.LevelProgress));
    }

    [Fact]
    public void While_it_grows_nothing_closes_the_window_and_after_it_was_hidden_it_takes_taps_again()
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
    [InlineData(6, 1, 600)]                                      // grown up before the end
    [InlineData(3, 20, 300)]
    [InlineData(0, 20, 0)]
    public void It_pays_once_when_it_has_grown_up_or_its_time_is_over(int stage, int days, int coins)
    {
        game.Game.Sleep(TimeSpan.FromDays(-8));
        GrowTo(stage);
        Assert.Equal(stage == 6, tree.CanClaimPrize);
        game.Game.Sleep(TimeSpan.FromDays(days));
        ComeToMap();
        Assert.Equal(coins > 0, tree.IsValid);
        if (coins == 0) return;

        var (before, window) = (inventory.gold.Value, Open());
        Wait(.5f);
        Assert.Contains(Say("YouDoIt"), Texts(window));
        window.OnEscape();
        var claim = Button(window);
        game.Game.Tap(claim);
        game.Game.Tap(claim);                                    // in haste
        Wait(.5f);
        Assert.True(MapGame.IsOpen<MultiItemGetWindow>());
        Assert.Equal(before + coins, inventory.gold.Value);
        MapGame.Win(5);
        Assert.Equal((0, false), (tree.ClaimPrize().gold, tree.CanGrowUp));

        game.Game.Sleep(TimeSpan.FromDays(20));
        ComeToMap();
        Assert.False(tree.IsValid);
    }

    [Fact]
    public void It_waits_behind_its_gate_and_while_it_runs_it_has_the_place_of_the_small_games()
    {
        Assert.True(HomeEntry.Of(tree) != null && HomeEntry.Of(SmallGameManager.Instance) == null);
        using var other = new MapGame(level: 60, now: "2022-05-10 12:00");
        ComeToMap();
        Assert.False(PlantTreeManager.Instance.IsValid);
    }
}

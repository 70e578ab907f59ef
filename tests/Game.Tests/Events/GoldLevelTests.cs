namespace Cubegrove.Game.Tests.Events;

public sealed class GoldLevelTests : FlowTests
{
    static GoldLevelManager Gold => GoldLevelManager.Instance;

    public GoldLevelTests() => game.Screen.Add(new PanelHelper());

    /// <summary>Gold levels reuse ten level files.</summary>
    [Theory]
    [InlineData(9, "zvq_level_20001")]
    [InlineData(189, "zvq_level_20010")]
    [InlineData(209, "zvq_level_20001")]
    [InlineData(229, "zvq_level_20002")]
    [InlineData(3669, "zvq_level_20004")]
    [InlineData(10, null)]
    [InlineData(-1, null)]
    [InlineData(3689, null)]
    public void GetGoldLevel_returns_the_ten_gold_level_files_in_turn(int index, string? file) =>
        Assert.Equal(file, Gold.GetGoldLevel(index)?.fileName);

    [Theory]
    [InlineData(0, 0, "1/10", 9)]
    [InlineData(12, 9, "3/20", 17)]
    [InlineData(29, 9, "20/20", 0)]
    public void The_chest_window_shows_the_levels_left_until_the_next_chest(int level, int lastChest, string progress, int left)
    {
        if (level > 0) Progress.UpdateLevelStars(level - 1, 3);
        inventory.hasGetProgressPrize.Value = lastChest;
        var played = 0;
        var window = Open<GoldLevelEntryWindow>();
        window.Open(null, () => played++);
        Wait(1);
        Assert.Superset(new HashSet<string> { progress, $"Levels until the next chest: {left}" }, Texts(window).ToHashSet());
        Tap(window, "Play");
        Tap(window, "Play");
        Wait(1);
        Assert.Equal((1, false), (played, window.Shown));
    }

    /// <summary>Wins a gold level with this amount of collected gold.</summary>
    GoldLevelVictoryWindow Win(int index, int gold)
    {
        game.Level("r r b\ng y b", goals: "gold_element 0", kind: LevelKind.gold_level);
        GamePlay.mLevelInfo = Gold.GetGoldLevel(index) ?? new() { index = index, kind = LevelKind.gold_level };
        game.Goal(0).collected = -gold;
        var window = Open<GoldLevelVictoryWindow>();
        Wait(2);
        return window;
    }

    [Fact]
    public void Each_collected_gold_piece_gives_a_coin_and_a_video_doubles_them_once()
    {
        Progress.UpdateLevelStars(28, 3);
        var coins = inventory.gold.Value;
        var window = Win(29, gold: 37);
        Assert.Contains("37", Texts(window));
        Tap(window, "Double");
        WatchVideo();
        Wait(2);
        Assert.Contains("74", Texts(window));
        Assert.DoesNotContain("Double", Texts(window));
        Assert.Equal((coins, 29), (inventory.gold, inventory.hasGetProgressPrize));

        var pay = ((IMapPopUpSource)Gold).PopUps.Single();
        Assert.True(pay.IsDue());
        var popUp = Open<MultiItemGetWindow>();
        pay.SetUp!(popUp, null!);
        Assert.Equal((coins + 74, false), (inventory.gold, pay.IsDue()));
        Wait(1);
        Assert.Contains("×74", Texts(popUp));
    }

    /// <summary>The saved number of the last claimed chest must not go back, or the player would get later chests again.</summary>
    [Theory]
    [InlineData(9)]
    [InlineData(20001)]
    public void A_gold_level_outside_the_normal_order_does_not_change_the_chest_progress(int index)
    {
        inventory.hasGetProgressPrize.Value = 49;
        Win(index, gold: 5);
        Assert.Equal(49, inventory.hasGetProgressPrize);
    }
}

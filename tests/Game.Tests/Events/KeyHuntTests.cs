namespace Cubegrove.Game.Tests.Events;

public sealed class KeyHuntTests
{
    static KeyActivityManager Hunt => KeyActivityManager.Instance;

    static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) ((ILevelWonListener)Hunt).OnLevelWon(3);
    }

    static void Visit()
    {
        Hunt.CheckExpire();
        Hunt.TryStart();
    }

    /// <summary>1 May 2026 is a Friday.</summary>
    [Theory]
    [InlineData(50, "2026-05-01 18:00:00", null)]
    [InlineData(50, "2026-05-02 09:00:20", "2026-05-02 23:59:20")]
    [InlineData(50, "2026-05-03 09:00:00", null)]
    [InlineData(300, "2026-05-01 18:00:00", null)]
    [InlineData(300, "2026-05-02 09:00:00", "2026-05-03 23:59:00")]
    [InlineData(300, "2026-05-03 09:00:00", "2026-05-03 23:59:00")]
    [InlineData(800, "2026-05-01 18:00:00", "2026-05-03 23:59:00")]
    [InlineData(800, "2026-05-04 18:00:00", null)]
    [InlineData(20, "2026-05-02 09:00:00", null)]            // the event is not unlocked yet
    public void The_event_lasts_longer_for_players_with_a_higher_level(int level, string now, string? end)
    {
        using var game = new MapGame(level, now);
        Visit();
        Assert.Equal(end, Hunt.IsValid ? $"{Hunt.EndTime:yyyy-MM-dd HH:mm:ss}" : null);
    }

    [Fact]
    public void An_unclaimed_chest_is_kept_and_each_weekend_has_one_chest()
    {
        using var game = new MapGame(level: 50, "2026-05-02 09:00:00");
        Visit();
        Win(12);
        game.Game.MoveClock(TimeSpan.FromDays(3));
        Visit();
        Assert.NotNull(((IHomeEntrySource)Hunt).Sign);

        game.Game.MoveClock(TimeSpan.FromDays(4));           // Saturday again
        game.Screen.Add(new PanelHelper());
        ((IHomeEntrySource)Hunt).OnTapped();
        game.Game.Step(60);
        var claim = PanelHelper.GetPanel<KeyActivityWindow>()!.Visible<TextButton>().Single();
        for (var taps = 0; taps < 3; taps++) game.Game.Tap(claim);
        game.Game.Step(90);

        // The player had one booster of each kind. The chest gives three of a random kind for the start, and three for use in a level.
        var inventory = PlayerDataManager.Instance.inventory;
        Assert.Equal([1, 1, 4], new int[] { inventory.randomPosRocket, inventory.randomPosBomb, inventory.randomPosBall }.Order());
        Assert.Equal([1, 1, 4], new int[] { inventory.hammerNum, inventory.crossRocketNum, inventory.ferrisWheelNum }.Order());
        Assert.Equal(30, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft(), 1.0);
        Assert.True(PanelHelper.GetPanel<MultiItemGetWindow>()!.Active);

        Visit();
        Assert.Equal((true, 0), (Hunt.IsValid, Hunt.Progress));
        PanelHelper.HidePanel<MultiItemGetWindow>();
        var window = game.Game.Open<KeyActivityWindow>(steps: 67);       // a chest that can be opened wiggles now
        Assert.Equal(0, window.Visible<Picture>().Single(static picture => picture.Image == "key-hunt/chest").Turn);
        Win(10);
        Hunt.ClaimPrize();
        Visit();
        Assert.False(Hunt.IsValid);                          // one chest per weekend
    }

    [Fact]
    public void A_new_key_is_animated_once_without_blocking_the_map()
    {
        using var game = new MapGame(level: 50, "2026-05-02 09:00:00");
        Visit();
        Win(1);
        Assert.Equal(1, Hunt.Progress);
        game.ShowHome();
        var mapContinues = false;
        bool Play() => ((IMapAnimation)Hunt).Play(() => mapContinues = true);

        Assert.Equal((true, true, true), (Play(), mapContinues, MapGame.IsOpen<KeyActivityCollectWindow>()));
        game.Game.Step(92);
        Assert.Equal((false, false), (Play(), MapGame.IsOpen<KeyActivityCollectWindow>()));
    }
}

namespace Cubegrove.Game.Tests.Events;

public sealed class SnowmanTests : IDisposable
{
    readonly MapGame game = new(level: 60, now: "2020-12-21 00:00:01", opener: nameof(SnowmanManager));
    readonly SnowmanManager snowman = SnowmanManager.Instance;
    readonly PlayerInventory inventory = PlayerDataManager.Instance.inventory;

    public SnowmanTests()
    {
        EventGate.Open();
        VisitMap();
    }

    public void Dispose() => game.Dispose();

    static void VisitMap() => MapUpkeep.Run(MapUpkeep.Table);

    void Win(int levels)
    {
        for (var i = 0; i < levels; i++) ((ILevelWonListener)snowman).OnLevelWon(stars: 3);
    }

    SnowmanActivityWindow Open(Action? onPlay = null) =>
        game.Game.Open<SnowmanActivityWindow>(window => window.Setup(onPlay ?? (static () => { })), steps: 30);

    static TextButton Button(SnowmanActivityWindow window) => window.Visible<TextButton>().Single();

    void TakePresent(SnowmanActivityWindow window)
    {
        game.Game.Tap(Button(window));
        game.Game.Step(30);
        PanelHelper.GetPanel<MultiItemGetWindow>()!.OnEscape();
        game.Game.Step(30);
    }

    [Fact]
    public void Surplus_wins_of_a_stage_count_for_the_next_one()
    {
        Win(8);
        var coins = inventory.gold.Value;
        Assert.Equal(30, snowman.ClaimStagePrize().infiniteMinutesAdded);
        Assert.Equal((1, 5, coins + 15, true), (snowman.CurStage, snowman.ProgressInCurStage, inventory.gold.Value, snowman.CanClaimPrize));
        snowman.ClaimStagePrize();
        Assert.Equal((10, false), (snowman.StageTarget, snowman.CanClaimPrize));
        game.Reach(1099);
        Assert.Equal(10, snowman.StageTarget);
        game.Reach(1100);
        Assert.Equal(8, snowman.StageTarget);
    }

    [Fact]
    public void An_unclaimed_prize_keeps_the_event_open_and_after_the_claim_it_never_returns()
    {
        Win(3);
        game.Game.MoveClock(TimeSpan.FromDays(20));
        VisitMap();
        Assert.True(snowman.IsValid);
        game.ShowHome();
        var window = Open();
        window.OnEscape();
        Assert.Equal("Claim", Button(window).Caption.Value);
        TakePresent(window);
        window.OnEscape();
        game.Game.Step(30);
        Assert.False(snowman.IsValid);
        game.Game.MoveClock(TimeSpan.FromDays(-20));
        VisitMap();
        Assert.False(snowman.IsValid);
    }

    /// <param name="isDisturbed">True to hide the window during the animation.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_finished_snowman_moves_to_the_map_and_stays_there(bool isDisturbed)
    {
        game.ShowHome();
        Win(198);
        for (var stage = 0; stage < 9; stage++) snowman.ClaimStagePrize();
        Assert.False(IsOnMap);

        var played = false;
        var window = Open(() => played = true);
        TakePresent(window);
        Assert.Equal((true, "Continue"), (snowman.IsDone, Button(window).Caption.Value));
        game.Game.Tap(Button(window));
        game.Game.Step(30);
        Assert.True(window.Shown && !IsOnMap);
        if (isDisturbed) window.Active = false;
        game.Game.Step(40);
        Assert.True(!window.Shown && IsOnMap && !played);

        game.Game.MoveClock(TimeSpan.FromDays(30));
        VisitMap();
        LevelMap.Instance!.Refresh();
        Assert.True(IsOnMap && !snowman.IsValid);
        Assert.NotEmpty(Open().Visible<Actor>());
    }

    bool IsOnMap => game.Screen.Visible<Engine.Ui.Sprite>().Any(static sprite => sprite.Image == "map/snowman");
}

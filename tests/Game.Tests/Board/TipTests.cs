namespace Cubegrove.Game.Tests.Board;

public sealed class TipTests : BoardTests
{
    [Fact]
    public void The_last_bell_closes_the_window_and_calls_back_once()
    {
        game.Level("r r b");
        var calls = 0;
        PanelHelper.ShowPanel<BellCollectWindow>(window => window.Launch(CollectTipKind.bell, 1, [new(100, 900), new(300, 500), new(600, 100)], () => calls++));
        game.Step(30);
        PanelHelper.ShowPanel<BellCollectWindow>(window => window.Launch(CollectTipKind.bell, 2, [new(100, 900), new(300, 500), new(600, 100)], () => calls++));
        game.Step(75);
        Assert.Equal((0, true), (calls, Windows.Contains("BellCollectWindow")));
        game.Step(20);
        Assert.Equal((1, false), (calls, Windows.Contains("BellCollectWindow")));
    }

    [Theory]
    [InlineData(CollectTipKind.cube_red, 1)]
    [InlineData(CollectTipKind.colorBall_Bomb, 2)]
    [InlineData(CollectTipKind.winAtFirst, 0)]
    public void A_tip_shows_what_was_counted(CollectTipKind kind, int pictures)
    {
        game.Level("r r b");
        PanelHelper.ShowPanel<AchievementTipWindow>(window => window.ShowTip(new(kind, 3, new(300, 600))));
        game.Step();
        Assert.Equal(pictures, AchievementTipWindow.Instance!.All<Sprite>().Count());
        game.Step(120);
        Assert.Empty(AchievementTipWindow.Instance.All<Sprite>());
    }
}

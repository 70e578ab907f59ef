namespace Cubegrove.Game.Tests.Board;

public sealed class TipTests : BoardTests
{
    [Fact]
    public void BellCollectWindow_closes_and_calls_back_once_after_the_last_bell()
    {
        game.Level("r r b");
        var calls = 0;
        Launch(1);
        game.Step(30);
        Launch(2);
        game.Step(75);
        Assert.Equal((0, true), (calls, Windows.Contains("BellCollectWindow")));
        game.Step(20);
        Assert.Equal((1, false), (calls, Windows.Contains("BellCollectWindow")));

        void Launch(int count) => PanelHelper.ShowPanel<BellCollectWindow>(window =>
            window.Launch(CollectTipKind.bell, count, [new(100, 900), new(300, 500), new(600, 100)], () => calls++));
    }

    [Theory]
    [InlineData(CollectTipKind.cube_red, 1)]
    [InlineData(CollectTipKind.colorBall_Bomb, 2)]
    [InlineData(CollectTipKind.winAtFirst, 0)]
    public void A_collect_tip_shows_the_counted_item_for_a_moment(CollectTipKind kind, int pictures)
    {
        game.Level("r r b");
        PanelHelper.ShowPanel<AchievementTipWindow>(window => window.ShowTip(new(kind, 3, new(300, 600))));
        game.Step();
        Assert.Equal(pictures, AchievementTipWindow.Instance!.All<Sprite>().Count());
        game.Step(120);
        Assert.Empty(AchievementTipWindow.Instance.All<Sprite>());
    }
}

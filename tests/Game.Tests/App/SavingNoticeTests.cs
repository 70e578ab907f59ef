namespace Cubegrove.Game.Tests.App;

public class SavingNoticeTests
{
    [Fact]
    public void Who_plays_unsaved_is_told_so_once()
    {
        var noFolder = Path.GetTempFileName();
        using var game = TestGame.Start(store: Store.Open(Path.Combine(noFolder, "saved.db"), _ => { }));
        game.Running.Report = static (_, _) => { };
        game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        GameStart.Begin();
        game.Step(60);

        var notice = PanelHelper.GetPanel<InfoTipWindow>()!;
        Assert.True(SaysWhy(notice));
        game.Tap(notice.Visible<TextButton>().Single());
        game.Step(600);
        Assert.Contains("GameWindow", game.Windows);
        Assert.DoesNotContain("InfoTipWindow", game.Windows);

        PanelHelper.ShowPanel<ExitConfirmWindow>();
        game.Step();
        Assert.True(SaysWhy(PanelHelper.GetPanel<ExitConfirmWindow>()!));
        File.Delete(noFolder);
    }

    static bool SaysWhy(WindowBase window) => window.Visible<Text>().Any(static text => text.Value.Contains("its folder"));
}

namespace Cubegrove.Game.Tests.App;

public sealed class SavingNoticeTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData("its folder", true)]
    [InlineData("was damaged", false)]
    public void A_player_is_told_once_about_lost_progress_but_again_at_the_exit_if_nothing_is_saved(string says, bool isUnsaved)
    {
        var file = Path.Combine(folder, "file");
        File.WriteAllText(file, "no database");
        using var game = TestGame.Start(store: Store.Open(isUnsaved ? Path.Combine(file, "saved.db") : file, static _ => { }));
        game.Running.Report = static (_, _) => { };
        game.Running.Store.Set("zvq_KeyAppOpenCount_AppOpenCountManager", 1);
        GameStart.Begin();
        game.Step(60);

        var notice = PanelHelper.GetPanel<InfoTipWindow>()!;
        Assert.True(Says(notice));
        game.Tap(notice.Visible<TextButton>().Single());
        game.Step(600);
        Assert.Contains("GameWindow", game.Windows);
        Assert.DoesNotContain("InfoTipWindow", game.Windows);

        PanelHelper.ShowPanel<ExitConfirmWindow>();
        game.Step();
        Assert.Equal(isUnsaved, Says(PanelHelper.GetPanel<ExitConfirmWindow>()!));

        bool Says(WindowBase window) => window.Visible<Text>().Any(text => text.Value.Contains(says));
    }
}

using Cubegrove.Game.Events;
using Cubegrove.Game.Rankings;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Map;

partial class MainWindow
{
    readonly TextButton mButtonPlay = PlayButton.New();
    readonly Button
        mButtonShop = PictureButton("ui/tab-shop", Large),
        mButtonRank = PictureButton("ui/tab-rank", Large),
        mButtonChapter = PictureButton("ui/tab-chapter", Large);
    readonly HomeEntry[] entries = [.. Managers.All<IHomeEntrySource>().Select(static manager => new HomeEntry(manager))];

    public MainWindow() => FillStage(
        new Backdrop("map/page") { BlocksTaps = true },
        Column(Grid(5, [.. entries]), mButtonPlay, Row(mButtonShop, mButtonRank, mButtonChapter)).Gap(Large).Wide());
}

/// <summary>Simple home screen with everything on one page. The game doesn't open it; it uses <see cref="MainGroupWindow"/>.</summary>
public sealed partial class MainWindow : WindowBase
{
    public static MainWindow? Instance => RunningGame.Find<MainWindow>();

    protected override void OnCreated()
    {
        mAc_ESC = static () => PanelHelper.ShowPanel<ExitConfirmWindow>();
        mButtonPlay.Clicked += static () => OpenWithClick(OpenLevelPreview);
        mButtonShop.Clicked += static () => PurchaseContextBuilder.OpenShop(nameof(MainWindow), code: null);
        mButtonRank.Clicked += static () => OpenWithClick(static () => PanelHelper.ShowPanel<RankingWindow>());
        mButtonChapter.Clicked += static () => OpenWithClick(static () => PanelHelper.ShowPanel<ChapterWindow>());
    }

    static void OpenWithClick(Action open)
    {
        PlayClick();
        open();
    }

    protected override void OnShown()
    {
        Refresh();
        Every(1, () =>
        {
            foreach (var entry in entries) entry.Refresh();
        });
    }

    protected override void Refresh()
    {
        if (PlayLevel.Find() is { } level) mButtonPlay.Caption.Localise("Level", level.displayName);
        else mButtonPlay.Caption.Localise("ComingSoon");
    }

    public static void OpenLevelPreview() => PlayLevel.Open();
}

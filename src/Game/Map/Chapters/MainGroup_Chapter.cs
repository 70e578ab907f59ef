using Cubegrove.Game.Services;
namespace Cubegrove.Game.Map;

/// <summary>Page of the home screen that lists all levels, grouped by chapter.</summary>
public sealed class MainGroup_Chapter : MainGroup_SubUI
{
    readonly ChapterList mContent = new();
    bool wasOpen;

    public MainGroup_Chapter()
    {
        Add(new Backdrop("map/page") { BlocksTaps = true }, Cloud(-120, 60, speed: 9), Cloud(240, 170, speed: 14));
        Fill(Column(new Picture("ui/ribbon-red") { Width = 460 }.With(Label(Violet, "Chapter", Huge)), mContent).Wide().Tall());
    }

    static Picture Cloud(float x, float y, float speed)
    {
        const float outside = 640;                           // distance from the middle of the screen
        var cloud = new Picture("map/cloud") { Width = 300, Alpha = .7f, Position = new(x, -y) }.In(Top);
        cloud.Attach(new CloudMove(speed, from: outside, to: -outside));
        return cloud;
    }

    public override IDraggable? Scrolled => mContent.Scroll;

    protected override void OnCreated() => mAc_Open = () =>
    {
        mContent.Refresh();
        if (!wasOpen) mContent.ScrollToOpen();               // later, the list stays where the player has left it
        wasOpen = true;
        AnalyticsSdkBridge.TrackEvent("ui_show", new() { ["ui_type"] = "main_chapter_window" });
    };
}

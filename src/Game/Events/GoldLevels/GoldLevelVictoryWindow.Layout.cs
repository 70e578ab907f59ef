using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Events;

partial class GoldLevelVictoryWindow
{
    readonly VictoryStar[] mStarList = [new(1), new(2), new(3)];
    readonly Text mTextGoldNum = Golden(Huge);
    readonly Button mButtonNext = Button(Green, "Next", size: Huge), mButtonAds = Button(Orange, "Double", "ui/video", Large);
    readonly Space mOverlay = Overlay();

    public GoldLevelVictoryWindow() : base("GoldLevelTitle")
    {
        FillFree(
            new Node { Width = 460, Height = 200 }.With(mStarList),
            Showcase(Blue, "ui/coins-large"),
            Banner(Gold, "ui/coin", Label(Gold, "Gained", Large), mTextGoldNum),
            Buttons(mButtonNext, mButtonAds));
        Add(mOverlay);
    }
}

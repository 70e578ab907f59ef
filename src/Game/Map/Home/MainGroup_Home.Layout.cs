using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
namespace Cubegrove.Game.Map;

partial class MainGroup_Home
{
    public readonly TopBarWidget mTopBarWidget = new(isOnHome: true);
    readonly Button mButtonConfig = RoundButton(Violet, "ui/settings"), mButtonLevelChest = new("ui/chest-wood") { Width = 84 };
    readonly TextButton mButtonPlay = Button(Green, size: Huge);
    readonly HardBadge mHard = new();
    readonly Bar mProgressLevelChest = Bar();

    /// <summary>Events and offers stand there, under each other.</summary>
    readonly Flow mLeft = Column().Gap(Large), mRight = Column().Gap(Large);
    readonly HomeEntry[] entries = [.. Managers.All<IStandsOnHome>().Select(static manager => new HomeEntry(manager))];

    public MainGroup_Home()
    {
        (mButtonPlay.Width, mButtonPlay.Caption.Lines) = (330, 1);
        mRight.Add(mButtonConfig);
        mLeft.Add(mButtonLevelChest.With(mProgressLevelChest.At(Bottom, over: 14)));
        foreach (var entry in entries) (entry.IsOffer ? mRight : mLeft).Add(entry);
        Fill(mTopBarWidget.In(Top), new Fitted(mLeft).In(TopLeft), new Fitted(mRight).In(TopRight),
            mButtonPlay.With(mHard.At(Top, over: 32)).In(Bottom));
    }
}

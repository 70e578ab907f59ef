using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Tutorials;
namespace Cubegrove.Game.Map;

partial class MainGroup_Home
{
    const float UnderTopBar = 76;

    public readonly TopBarWidget mTopBarWidget = new(isOnHome: true);
    readonly Button mButtonConfig = RoundButton(Violet, "ui/settings"), mButtonLevelChest = new("ui/sign") { Width = 92 };
    readonly Picture mChest = new("ui/chest-wood") { Width = 70 };
    readonly TextButton mButtonPlay = PlayButton.New();
    readonly HardBadge mHard = new();
    readonly Bar mProgressLevelChest = Bar();

    /// <summary>Columns for the entries of events (left) and offers (right).</summary>
    readonly Flow mLeft = Column().Gap(Large), mRight = Column().Gap(Large);
    readonly ClearanceWidget mClearance = new();
    readonly HomeEntry[] entries =
    [
        .. Managers.All<IHomeEntrySource>()
            .Where(static manager => manager is not IHasHolidayEntry)
            .Select(static manager => new HomeEntry(manager)),
    ];

    public MainGroup_Home()
    {
        mRight.Add(mButtonConfig);
        mLeft.Add(mButtonLevelChest.With(mChest, mProgressLevelChest.At(Bottom, over: 14)));
        foreach (var entry in entries) (entry.IsOffer ? mRight : mLeft).Add(entry);
        mLeft.Pad = mRight.Pad = new(0, 0, 0, HomeEntry.LabelOverhangBelowBar);      // otherwise the tab bar covers the last label
        var holidayEntries = Managers.All<IHasHolidayEntry>().Select(static holiday => holiday.BuildHomeEntry());
        var festivalDecoration = FestivalSkin.Decoration("play", width: 420);
        Fill(
            new ChristmasSnowWidget(),
            new AnniversaryEffect(),
            FestivalSkin.Decoration("garland").Wide().At(Top, over: 0),
            mTopBarWidget.In(Top),
            new ShrinkToFit(mLeft).In(TopLeft),
            new Node { Pad = new(0, 0, 0, LevelMap.HomingHeight) }.With(new ShrinkToFit(mRight)).In(TopRight),
            new Node { Pad = new(0, UnderTopBar, 0, 0) }.With([.. holidayEntries]).In(Top),
            new Node().With(mButtonPlay.With(festivalDecoration.At(Top, over: 62), mHard.At(Top, over: 32)), mClearance).In(Bottom),
            new GamePropCollectWidget(mButtonPlay));
    }
}

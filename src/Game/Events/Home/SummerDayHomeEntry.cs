using Cubegrove.Game.Map;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Group of three buttons for the summer holiday: its gift pack, a trail of levels, and the bell contests of September. Until these events
/// are released, a tap on their buttons only says that they are locked.
/// </summary>
public sealed class SummerDayHomeEntry(SummerDayPackManager pack)
    : HolidayHomeEntry("SummerDay", pack, buttons: [pack, new TrailEntry(), new BellsEntry()])
{
    /// <summary>
    /// Button of the trail, which has a prize after every few levels. The dates on it are a fixed text, and differ from those on which
    /// <see cref="MotherDayPushLvManager"/> runs. A tap opens the window of the trail, or says that the event is over.
    /// </summary>
    sealed class TrailEntry : IHomeEntrySource
    {
        static MotherDayPushLvManager Trail => MotherDayPushLvManager.Instance;

        HomeSign IHomeEntrySource.Sign => new("trail/summer", SecondsLeft: null) { Dates = "8.1~8.16", HasAlert = Trail.CanClaimPrize };

        void IHomeEntrySource.OnTapped()
        {
            if (Trail.IsValid || MotherDayPushLvNoticeManager.Instance.IsValid) ((IHomeEntrySource)Trail).OnTapped();
            else if (!EventGate.TellIfLocked(shownLevel: int.MaxValue)) SimpleInfoTipWindow.Tell("TheEventIsOver");
        }
    }

    /// <summary>Button of the September bell contests. A tap opens or announces the contest, or says that it hasn't begun.</summary>
    sealed class BellsEntry : IHomeEntrySource
    {
        static CollectActivityManager Bells => CollectActivityManager.Instance;

        HomeSign IHomeEntrySource.Sign => Bells.IsValid
            ? new("icon_flower", Bells.GetRemainingSeconds()) { HasAlert = Bells.CanClaimPrize, FormatTime = GameUtils.FormatSeconds }
            : new("icon_flower", SecondsLeft: null) { Dates = Bells.Days };

        void IHomeEntrySource.OnTapped()
        {
            var isAnnounced = Bells.IsValid || RunningGame.Get<CollectActivityNoticeManager>().IsValid;
            if (Bells.IsValid && Bells.Progress > 0)
                PanelHelper.ShowPanel<CollectActivityWindow>(static window => window.Setup(PlayLevel.Open));
            else if (isAnnounced) PanelHelper.ShowPanel<CollectActivityNoticeWindow>();
            else if (!EventGate.TellIfLocked()) SimpleInfoTipWindow.Tell("TheEventIsNotStarted");
        }
    }
}

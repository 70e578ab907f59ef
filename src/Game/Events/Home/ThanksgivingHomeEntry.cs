using Cubegrove.Game.Map;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

public sealed class ThanksgivingHomeEntry(ThanksgivingPackManager pack)
    : HolidayHomeEntry("Thanksgiving", pack, pack, new PuzzlePlace(), new SeriesPlace())
{
    /// <summary>Entry of the current puzzle. Without one, a tap announces the next.</summary>
    sealed class PuzzlePlace : IHomeEntrySource
    {
        HomeSign IHomeEntrySource.Sign => new("puzzle/piece", SecondsLeft: null) { Dates = "11.13~11.29" };

        void IHomeEntrySource.OnTapped()
        {
            if (PuzzleActivityManager.Instance.CurrentPuzzle is { } puzzle) PinTuWindow.Open(puzzle);
            else PanelHelper.ShowPanel<PuzzleNoticeWindow>();
        }
    }

    /// <summary>Entry of the series of five wins in a row. Shows the event's dates while it isn't running.</summary>
    sealed class SeriesPlace : IHomeEntrySource
    {
        static ThanksgivingSeriesManager Series => ThanksgivingSeriesManager.Instance;

        HomeSign IHomeEntrySource.Sign => Series.IsValid
            ? new("series/pie", Series.GetRemainingSeconds()) { HasAlert = Series.CanClaimPrize }
            : new("series/pie", SecondsLeft: null) { Dates = Series.Days };

        void IHomeEntrySource.OnTapped()
        {
            if (!Series.IsValid) PanelHelper.ShowPanel<ThanksgivingSeriesNoticeWindow>();
            else if (Series.IsRunning || Series.CanClaimPrize)
                PanelHelper.ShowPanel<ThanksgivingSeriesWindow>(static window => window.Setup(PlayLevel.Open));
        }
    }
}

using Cubegrove.Game.Map;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>Group of three buttons for Thanksgiving: its gift pack, a jigsaw puzzle, and a prize for five levels won in a row.</summary>
public sealed class ThanksgivingHomeEntry(ThanksgivingPackManager pack)
    : HolidayHomeEntry("Thanksgiving", pack, buttons: [pack, new PuzzleEntry(), new SeriesEntry()])
{
    /// <summary>Button of the current puzzle. If there is none, a tap announces the next one. The dates on it are a fixed text.</summary>
    sealed class PuzzleEntry : IHomeEntrySource
    {
        HomeSign IHomeEntrySource.Sign => new("puzzle/piece", SecondsLeft: null) { Dates = "11.13~11.29" };

        void IHomeEntrySource.OnTapped()
        {
            if (PuzzleActivityManager.Instance.CurrentPuzzle is { } puzzle) PinTuWindow.Open(puzzle);
            else PanelHelper.ShowPanel<PuzzleNoticeWindow>();
        }
    }

    /// <summary>Button of the event in which players win five levels in a row. Shows the event's dates while it isn't running.</summary>
    sealed class SeriesEntry : IHomeEntrySource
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

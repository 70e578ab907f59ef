using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Events;

/// <summary>Presents on the days of the harbour festival, for players of all levels. The window opens by itself once a day.</summary>
public sealed class FatherDayGiftManager() : DailyGiftManager(
    "FatherDayGiftManager", "zvq_KeyOpenStatus_FatherDayGiftManager_20230324", ItemChangeReason.HolidayGift,
    EventDate.EachDay(2023, 9, first: 1, last: 17, "zvq_FatherDayGift_2023_9_")), IMapPopUpSource
{
    /// <summary>Minutes after which the window opens even if no video is ready.</summary>
    const int VideoWaitMinutes = 10;

    public static FatherDayGiftManager Instance => RunningGame.Get<FatherDayGiftManager>();

    protected override int FirstLevel => 0;

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps => [new(nameof(FatherDayGiftWindow), MayOpen)];

    bool MayOpen() =>
        IsValid && HasFreePresent
        && (NativeSdkBridge.IsVideoReady(DailyGiftWindow.AdName) || Now > StartTime.AddMinutes(VideoWaitMinutes));
}

/// <summary>Presents around Mother's Day. Not released yet.</summary>
public sealed class MotherDayGiftManager() : DailyGiftManager(
    "MotherDayGiftManager", "zvq_KeyOpenStatus_MotherDayGiftManager", ItemChangeReason.activity,
    EventDate.EachDay(2020, 5, first: 4, last: 14, "zvq_MotherDayGift_2020_5_"));

/// <summary>Presents in the weeks around Thanksgiving. Not released yet.</summary>
public sealed class ThanksgivingGiftManager() : DailyGiftManager(
    "ThanksgivingGiftManager", "zvq_KeyOpenStatus_ThanksgivingGiftManager_20201026", ItemChangeReason.activity,
    EventDate.EachDay(2020, 11, first: 9, last: 29, "zvq_ThanksgivingGift_2020_11_"));

/// <summary>Presents around Easter, in the form of eggs. Not released yet.</summary>
public sealed class EasterEggManager() : DailyGiftManager(
    "EasterEggManager", "zvq_KeyOpenStatus_EasterEggManager", ItemChangeReason.activity,
    [
        .. EventDate.EachDay(2021, 3, first: 29, last: 31, "veko_EasterEgg_2021_3_"),
        .. EventDate.EachDay(2021, 4, first: 1, last: 11, "veko_EasterEgg_2021_4_"),
    ]);

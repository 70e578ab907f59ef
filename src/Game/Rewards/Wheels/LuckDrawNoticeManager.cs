using Cubegrove.Game.Events;
namespace Cubegrove.Game.Rewards;

/// <summary>Whether players are told that the wheel with the jackpot is coming.</summary>
public sealed class LuckDrawNoticeManager() : DatedEventManager(
    "zvq_KeyIsValid_LuckDrawNoticeManager", "zvq_KeyEndTime_LuckDrawNoticeManager", "zvq_KeyOpenRecord_LuckDrawNoticeManager",
    new EventDate("zvq_LuckDrawNotice_2021_3_29_to_4_1", new(new(2021, 3, 29), new(2021, 4, 1, 23, 59, 59))))
{
    protected override int FirstLevel => 50;
    protected override void Reset() { }
}

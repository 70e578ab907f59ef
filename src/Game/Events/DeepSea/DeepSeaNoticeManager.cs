namespace Cubegrove.Game.Events;

/// <summary>Whether players are told that the turtle will dive.</summary>
public sealed class DeepSeaNoticeManager() : DatedEventManager(
    "veko_KeyIsValid_DeepSeaNoticeManager", "veko_KeyEndTime_DeepSeaNoticeManager", "veko_KeyOpenRecord_DeepSeaNoticeManager",
    new EventDate("veko_DeepSeaNotice_2021_10_18_to_10_24", new(new(2021, 10, 18), new(2021, 10, 24, 23, 59, 59))))
{
    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() { }
}

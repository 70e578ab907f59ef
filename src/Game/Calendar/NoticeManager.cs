namespace Cubegrove.Game.Calendar;

/// <summary>Base of announcements, which run on the days before an event and tell players that the event is coming.</summary>
public abstract class NoticeManager(string name, EventDate date, string prefix = "zvq")
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", $"{prefix}_KeyOpenRecord_{name}", date)
{
    /// <summary>Number of times the announcement was shown.</summary>
    readonly Saved<int> popCount = new($"{prefix}_KeyPopCount_{name}");

    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() => popCount.Value = 0;
    public void CountShowing() => popCount.Value++;
}

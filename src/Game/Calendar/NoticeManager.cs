namespace Cubegrove.Game.Calendar;

/// <summary>Base of announcements: they run on the days before an event, and tell players that it is coming.</summary>
public abstract class NoticeManager(string name, EventDate date, string prefix = "zvq")
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", $"{prefix}_KeyOpenRecord_{name}", date)
{
    /// <summary>How often players were told.</summary>
    readonly Saved<int> popCount = new($"{prefix}_KeyPopCount_{name}");

    protected override int FirstLevel => EventGate.From(0);
    protected override void Reset() => popCount.Value = 0;
    public void CountShowing() => popCount.Value++;
}

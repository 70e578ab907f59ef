namespace Cubegrove.Game.Calendar;

/// <summary>
/// Base of managers for the announcement of an event. The announcement is an event itself, which runs on the days before the real one.
/// Not released, unless a subclass overrides <see cref="FirstLevel"/>: see <see cref="EventGate"/>.
/// </summary>
public abstract class NoticeManager(string name, EventDate date, string prefix = "zvq")
    : DatedEventManager($"{prefix}_KeyIsValid_{name}", $"{prefix}_KeyEndTime_{name}", $"{prefix}_KeyOpenRecord_{name}", date)
{
    /// <summary>Number of times that the player has seen the announcement.</summary>
    readonly Saved<int> popCount = new($"{prefix}_KeyPopCount_{name}");

    protected override int FirstLevel => EventGate.UnlockLevel;
    protected override void Reset() => popCount.Value = 0;
    public void AddShowing() => popCount.Value++;
}

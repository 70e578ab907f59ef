namespace Cubegrove.Game.LevelFlow;

/// <summary>Shows the events of running holidays in the preview of a level. Their entries drop in one after the other.</summary>
public sealed class ActivityEntryWidget : Element
{
    const float BetweenDrops = .1f;

    readonly (IHoliday Holiday, Node Group, ActivityEntryDrop[] Entries)[] holidays =
        [.. Managers.All<IHoliday>().Select(BuildGroup)];

    static (IHoliday Holiday, Node Group, ActivityEntryDrop[] Entries) BuildGroup(IHoliday holiday)
    {
        var events = Managers.All<ILevelEntrySource>().Where(owner => owner.Festival == holiday.Festival);
        ActivityEntryDrop[] entries = [.. events.Select(static owner => new ActivityEntryDrop(owner))];
        return (holiday, Column(holiday.BuildBanner(), Row(entries).Gap(Large).In(Left)), entries);
    }

    public static bool IsOpenFor(Festival festival) =>
        Managers.All<IHoliday>().Any(holiday => holiday.IsValid && holiday.Festival == festival);

    public ActivityEntryWidget() => Fill(Column([.. holidays.Select(static holiday => holiday.Group)]));

    /// <summary>Shows the events of all running holidays. Called each time the preview opens.</summary>
    public void RefreshVisibility()
    {
        foreach (var (holiday, group, _) in holidays) group.Active = holiday.IsValid;
        Active = holidays.Any(static holiday => holiday.Group.Active);
    }

    protected override void OnShown()
    {
        foreach (var (_, group, entries) in holidays)
        {
            var delay = 0f;
            foreach (var entry in entries)
                if ((entry.Active = entry.IsAvailable) && group.Active) After(delay += BetweenDrops, entry.FallIntoPlace);
        }
    }

    /// <summary>Lets the entries rise and fade out. Called when the preview closes.</summary>
    public void HideEntries()
    {
        foreach (var (_, _, entries) in holidays)
            foreach (var entry in entries) entry.RiseAway();
    }
}

/// <summary>Entry of one event, with its picture, dates and progress. A tap opens the event.</summary>
public sealed class ActivityEntryDrop : Button
{
    const float UnderPicture = 14, UnderBar = 24;

    readonly ILevelEntrySource owner;
    readonly Text caption = Label(Violet, size: Small);
    readonly SlimBar bar = new SlimBar().At(Bottom, over: -4);

    public ActivityEntryDrop(ILevelEntrySource owner) : base(owner.Picture)
    {
        (this.owner, Width) = (owner, 84);
        Add(bar, caption.At(Bottom, over: UnderPicture));
        this.OnTap(() => owner.OnTapped());
    }

    public bool IsAvailable => owner.IsAvailable;

    protected override void OnShown()
    {
        Alpha = 0;
        Every(1, () =>
        {
            owner.Name(caption);
            bar.Show(owner.Part);
            caption.Position.Y = bar.Active ? -UnderBar : -UnderPicture;
        });
    }

    protected override void OnHidden() => KillTweens();
}

/// <summary>Animations with which the entries of events appear and disappear in the preview of a level.</summary>
static class EntryFall
{
    const float Above = 195;

    /// <summary>Heights between which the entry moves while it falls and bounces, with the duration of each movement.</summary>
    static readonly (float Y, float Seconds)[] Bounces = [(-23, .166f), (15, .166f), (-5, .166f), (0, .083f)];

    public static void FallIntoPlace(this Node entry)
    {
        (entry.Alpha, entry.Position.Y) = (0, Above);
        entry.FadeTo(1, .5f).Ease(Ease.OutSine);
        var fall = new Sequence(entry);
        foreach (var (y, seconds) in Bounces) fall.Append(entry.MoveYTo(y, seconds).Ease(Ease.OutSine));
    }

    public static void RiseAway(this Node entry)
    {
        entry.KillTweens();
        entry.FadeTo(0, .3f).Ease(Ease.OutSine);
        entry.MoveYTo(Above, .3f).Ease(Ease.InBack);
    }
}

namespace Cubegrove.Game.LevelFlow;

/// <summary>Entries of the current holiday's events in the preview of a level. They drop into their places one after the other.</summary>
public sealed class ActivityEntryWidget : Element
{
    const float BetweenDrops = .1f;

    readonly (IHoliday Pack, Node Group, ActivityEntryDrop[] Entries)[] festivals =
        [.. Managers.All<IHoliday>().Select(BuildGroup)];

    static (IHoliday Pack, Node Group, ActivityEntryDrop[] Entries) BuildGroup(IHoliday pack)
    {
        var events = Managers.All<ILevelEntrySource>().Where(owner => owner.Festival == pack.Festival);
        ActivityEntryDrop[] entries = [.. events.Select(static owner => new ActivityEntryDrop(owner))];
        return (pack, Column(pack.BuildBanner(), Row(entries).Gap(Large).In(Left)).Gap(Large), entries);
    }

    public static bool IsOpenFor(Festival festival) =>
        Managers.All<IHoliday>().Any(pack => pack.IsValid && pack.Festival == festival);

    public ActivityEntryWidget() => Fill(Column([.. festivals.Select(static festival => festival.Group)]));

    /// <summary>Shows the groups of all holidays that are running. Called by the window each time it is shown.</summary>
    public void RefreshVisibility()
    {
        foreach (var (pack, group, _) in festivals) group.Active = pack.IsValid;
        Active = festivals.Any(static festival => festival.Group.Active);
    }

    protected override void OnShown()
    {
        foreach (var (_, group, entries) in festivals)
        {
            var delay = 0f;
            foreach (var entry in entries)
                if ((entry.Active = entry.IsAvailable) && group.Active) After(delay += BetweenDrops, entry.FallIntoPlace);
        }
    }

    /// <summary>Animates the entries away. Called while the window closes.</summary>
    public void HideEntries()
    {
        foreach (var (_, _, entries) in festivals)
            foreach (var entry in entries) entry.RiseAway();
    }
}

/// <summary>Entry of one event, shown above the goals of the level.</summary>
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

/// <summary>Animations with which event entries appear in the preview of a level, and disappear.</summary>
static class EntryFall
{
    const float Above = 195;

    /// <summary>Heights of the bounces after the fall, with their durations.</summary>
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

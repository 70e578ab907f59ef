using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of the group of buttons that a holiday has on the home screen: the name of the holiday, and below it the buttons of its gift pack
/// and its events. Visible while the pack is on sale.
/// </summary>
public abstract class HolidayHomeEntry : Element
{
    readonly HolidayPackManager pack;
    readonly HomeEntry[] mButtons;
    readonly Flow mRow;
    protected readonly Picture mGroup = new("ui/plate-violet") { Active = false };

    protected HolidayHomeEntry(string title, HolidayPackManager pack, params ReadOnlySpan<IHomeEntrySource> sources)
    {
        this.pack = pack;
        mButtons = [.. sources.ToArray().Select(static source => new HomeEntry(source))];
        mRow = Row(mButtons).Gap(Large);
        mRow.Pad = new(0, 0, 0, 18);                         // space for the labels, which reach below the buttons
        var content = Column(Label(Violet, title, Large), mRow);
        content.Pad = new(10, 0);
        Fill(mGroup.With(content));
    }

    protected override void OnShown() => Every(1, Refresh);

    protected virtual void Refresh()
    {
        mGroup.Active = pack.IsValid;
        foreach (var button in mButtons) button.Refresh();
        mRow.Active = Array.Exists(mButtons, static button => button.Active);       // if all are hidden, only the title remains
    }
}

/// <summary>Implemented by managers of gift packs that have such a group instead of a single button on the home screen.</summary>
public interface IHasHolidayEntry
{
    HolidayHomeEntry BuildHomeEntry();
}

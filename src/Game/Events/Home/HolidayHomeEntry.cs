using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>
/// Base of the groups that holidays have on the home screen:
/// the holiday's name above the entries of its gift pack and events. Visible while the pack is on sale.
/// </summary>
public abstract class HolidayHomeEntry : Element
{
    readonly HolidayPackManager pack;
    readonly HomeEntry[] mButtons;
    readonly Flow mRow;
    protected readonly Picture mGroup = new("ui/plate-violet") { Active = false };

    protected HolidayHomeEntry(string title, HolidayPackManager pack, params ReadOnlySpan<IHomeEntrySource> places)
    {
        this.pack = pack;
        mButtons = [.. places.ToArray().Select(static place => new HomeEntry(place))];
        mRow = Row(mButtons).Gap(Large);
        mRow.Pad = new(0, 0, 0, 18);                         // room for the labels that overhang the buttons
        var content = Column(Label(Violet, title, Large), mRow);
        content.Pad = new(10, 0);
        Fill(mGroup.With(content));
    }

    protected override void OnShown() => Every(1, Refresh);

    protected virtual void Refresh()
    {
        mGroup.Active = pack.IsValid;
        foreach (var button in mButtons) button.Refresh();
        mRow.Active = Array.Exists(mButtons, static button => button.Active);               // without entries only the title shows
    }
}

/// <summary>Implemented by managers of gift packs whose button on the home screen is part of such a group.</summary>
public interface IHasHolidayEntry
{
    HolidayHomeEntry BuildHomeEntry();
}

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

    /// <param name="pack">Gift pack during whose sale the group is visible.</param>
    /// <param name="buttons">Owners of the buttons, from left to right. The gift pack is usually one of them.</param>
    protected HolidayHomeEntry(string title, HolidayPackManager pack, params ReadOnlySpan<IHomeEntrySource> buttons)
    {
        this.pack = pack;
        mButtons = [.. buttons.ToArray().Select(static owner => new HomeEntry(owner))];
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

/// <summary>Implemented by managers of gift packs that have a group of buttons on the home screen instead of a single one.</summary>
public interface IHasHolidayEntry
{
    HolidayHomeEntry BuildHomeEntry();
}

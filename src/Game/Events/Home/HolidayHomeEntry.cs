using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

/// <summary>A holiday on the home screen: its name, and under it what it brings. All that is there as long as its pack is sold.</summary>
public abstract class HolidayHomeEntry : Element
{
    readonly HolidayPackManager pack;
    readonly HomeEntry[] mButtons;
    readonly Flow mRow;
    protected readonly Picture mGroup = new("ui/plate-violet") { Active = false };

    protected HolidayHomeEntry(string title, HolidayPackManager pack, params ReadOnlySpan<IStandsOnHome> places)
    {
        this.pack = pack;
        mButtons = [.. places.ToArray().Select(static place => new HomeEntry(place))];
        mRow = Row(mButtons).Gap(Large);
        mRow.Pad = new(0, 0, 0, 18);                         // labels hang over the buttons
        var content = Column(Label(Violet, title, Large), mRow);
        content.Pad = new(10, 0);
        Fill(mGroup.With(content));
    }

    protected override void OnShown() => Every(1, Refresh);

    protected virtual void Refresh()
    {
        mGroup.Active = pack.IsValid;
        foreach (var button in mButtons) button.Refresh();
        mRow.Active = Array.Exists(mButtons, static button => button.Active);               // else its name is a greeting
    }
}

/// <summary>A pack with such a place, in which its own button stands, too.</summary>
public interface IHasHolidayEntry
{
    HolidayHomeEntry BuildHomeEntry();
}

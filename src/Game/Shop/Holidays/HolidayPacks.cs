using Cubegrove.Game.Events;
namespace Cubegrove.Game.Shop;

/// <summary>Sells the New Year packs. The class is named after Mother's Day, for which they were sold first.</summary>
public sealed class MotherDayPackManager() : HomePackManager<MotherDayPackWindow>("MotherDayPackManager", "shop/fireworks", Date),
    IHasHolidayEntry, IHoliday
{
    static readonly EventDate Date = new("zvq_MotherDayPack_2022_12_26_to_1_3", new(2022, 12, 26), new(2023, 1, 3));

    public override string Discount => "";

    protected override Period? FindPeriod()
    {
        var isBlocked = IExclusiveEvent.Any || FatherDayPackManager.Instance.IsValid;
        return isBlocked || IsNewcomer(since: new(2020, 5, 4)) ? null : base.FindPeriod();
    }

    HolidayHomeEntry IHasHolidayEntry.BuildHomeEntry() => new NewYearHomeEntry(this);
    Festival IHoliday.Festival => Festival.NewYear;
}

/// <summary>Sells the summer pack, which is also shown as the pack of Independence Day.</summary>
public sealed class SummerDayPackManager() : HomePackManager<SummerDayPackWindow>("SummerDayPackManager", "shop/summer", Date),
    IHasHolidayEntry
{
    static readonly EventDate Date = new("zvq_SummerDayPack_2020_7_30_to_8_16", new(2020, 7, 30), new(2020, 8, 16));

    protected override Period? FindPeriod() => IsNewcomer(since: new(2020, 7, 30), levels: 20) ? null : base.FindPeriod();

    HolidayHomeEntry IHasHolidayEntry.BuildHomeEntry() => new SummerDayHomeEntry(this);
}

public sealed class ThanksgivingPackManager() : HomePackManager<ThanksgivingPackWindow>(
    "ThanksgivingPackManager", "shop/thanksgiving", Date), IHasHolidayEntry, ISmallGamesBlocker
{
    static readonly EventDate Date = new("zvq_ThanksgivingPack_2020_11_9_to_11_29", new(2020, 11, 9), new(2020, 11, 29));

    protected override Period? FindPeriod() => IsNewcomer(since: new(2020, 11, 9)) ? null : base.FindPeriod();

    HolidayHomeEntry IHasHolidayEntry.BuildHomeEntry() => new ThanksgivingHomeEntry(this);
}

/// <summary>Sells several packs at once.</summary>
public sealed class ChristmasPackManager() : HolidayPackManager(
    "ChristmasPackManager", new EventDate("zvq_ChristmasPack_2019_12_20_1_1", new(2019, 12, 20), new(2020, 1, 1)));

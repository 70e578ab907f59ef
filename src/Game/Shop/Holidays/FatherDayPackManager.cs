using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>
/// Sells the packs of the harbour festival. The class still has the name of an earlier holiday, Father's Day.
/// While the packs are on sale, the festival's events are shown above the goals of a level.
/// </summary>
public sealed class FatherDayPackManager : HomePackManager<FatherDayPackWindow>, IHoliday, ISmallGamesBlocker, IMapPopUpSource
{
    static readonly EventDate Date = new("zvq_FatherDayPack_2023_9_1_to_9_17", new(2023, 9, 1), new(2023, 9, 17));

    static readonly RewardBundle
        SmallPack = Goods.Of(coins: 150, rockets: 1, bombs: 1, colourBalls: 1, lifeMinutes: 30),
        LargePack = Goods.OfEach(boosters: 2, coins: 1000, lifeMinutes: 48 * 60);

    public FatherDayPackManager() : base(name: "FatherDayPackManager", "shop/harbour", Date) => Offers =
    [
        new(Products.FirstHolidayPack, SmallPack) { luckDrawTickets = 2, eventItems = 500 },
        new(Products.LastHolidayPack, LargePack) { luckDrawTickets = 5, eventItems = 1000 },
    ];

    public static FatherDayPackManager Instance => RunningGame.Get<FatherDayPackManager>();

    protected override int FirstLevel => MiscConfigManager.GetHolidayPackUnlockLevel();

    protected override Period? FindPeriod()
    {
        var isBlocked = IExclusiveEvent.Any || RunningGame.Get<MotherDayPackManager>().IsValid;
        return isBlocked || IsNewcomer(since: new(2020, 10, 19)) ? null : base.FindPeriod();
    }

    IEnumerable<MapPopUp> IMapPopUpSource.PopUps =>
        [new(nameof(FatherDayPackWindow), () => IsUnlocked && IsValid && ShowCounter.Count == 0)];

    Node IHoliday.BuildBanner() => new FatherDayWidget();
}

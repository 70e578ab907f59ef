using Cubegrove.Game.Player;
using Cubegrove.Game.Services;
namespace Cubegrove.Game.Shop;

/// <summary>The pack of the harbour festival. As long as it is sold, other events can be seen before each level.</summary>
public sealed class FatherDayPackManager : HomePackManager<FatherDayPackWindow>, ICallsForEvents, ITakesPlaceOfGames, IOpensOnMap
{
    public FatherDayPackManager() : base(name: "FatherDayPackManager", "shop/harbour", new EventDate("zvq_FatherDayPack_2023_9_1_to_9_17", new(2023, 9, 1), new(2023, 9, 17))) => Offers =
    [
        new(Products.FirstHolidayPack, Goods.Of(coins: 150, rockets: 1, bombs: 1, colourBalls: 1, lifeMinutes: 30)) { luckDrawTickets = 2, eventItems = 500 },
        new(Products.LastHolidayPack, Goods.Of(coins: 1000, rockets: 2, bombs: 2, colourBalls: 2, hammers: 2, crossRockets: 2, ferrisWheels: 2, lifeMinutes: 48 * 60)) { luckDrawTickets = 5, eventItems = 1000 },
    ];

    public static FatherDayPackManager Instance => RunningGame.Get<FatherDayPackManager>();

    protected override int FirstLevel => MiscConfigManager.GetHolidayPackUnlockLevel();

    protected override Period? FindPeriod() =>
        IRunsAlone.Any || RunningGame.Get<MotherDayPackManager>().IsValid || IsNewcomer(since: new(2020, 10, 19)) ? null : base.FindPeriod();

    IEnumerable<Occasion> IOpensOnMap.Occasions => [new(nameof(FatherDayPackWindow), () => IsUnlocked && IsValid && Showings.Count == 0)];

    Node ICallsForEvents.BuildBanner() => new FatherDayWidget();
}

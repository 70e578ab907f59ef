using Cubegrove.Game.Events;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Shop;

sealed class HolidaySamples : Samples
{
    public HolidaySamples()
    {
        Window<FatherDayPackWindow>();
        Window<FatherDayPackWindow>(variant: "second", before: Pay);
        Window<MotherDayPackWindow>(before: Fill<MotherDayPackManager>);
        Window<MotherDayPackWindow>(variant: "empty");
        Window<SummerDayPackWindow>(before: Fill<SummerDayPackManager>);
        Window<IndependencePackWindow>(before: Fill<SummerDayPackManager>);
        Window<ThanksgivingPackWindow>(before: Fill<ThanksgivingPackManager>);
        Window<HallowPackWindow>(before: Fill<HalloweenPackManager>);
        Window<HallowPackWindow>(variant: "second", before: static () =>
        {
            Pay();
            Fill<HalloweenPackManager>();
        });
        Window<ChristmasPackWindow>(before: Fill<ChristmasPackManager>);
        Scene("ThanksgivingHome", static level => ShowHome<ThanksgivingPackManager>(level, ThanksgivingSeriesManager.Instance));
        Scene("SummerHome", static level => ShowHome<SummerDayPackManager>(level, CollectActivityManager.Instance));
        Scene("NewYearHome", static level => ShowHome<MotherDayPackManager>(level, CollectActivityNewYear2023Manager.Instance));
        Window<LevelPreviewWindow>(static window => window.SetLevel(ProgressManager.Instance.GetLevelInfo(30)!), "NewYear", static () =>
        {
            Fill<MotherDayPackManager>();
            CollectActivityNewYear2023Manager.Instance.BeginNow(hours: 30);
            Anniversary2022NewYear2023Manager.Instance.BeginNow(hours: 30);
            RunningGame.Current.Store.Set("veko_KeyProgressInCurStage_Anniversary2022_NewYear_2023", 24);
        });
        Scene("HolidayPack", static level =>
        {
            GameStart.SetUpPlayer(Math.Max(level, 40));
            FatherDayPackManager.Instance.BeginNow(days: 7);
            FatherDayPackManager.Instance.ShowCounter.Add();
            RunningGame.Current.Screen.Add(new MapScene());
            RunningGame.Current.Screen.After(.1f, static () =>
            {
                LevelMapLoaded.Instance?.FinishChainStay();
                PlayLevel.Open();
            });
        });
    }

    static void ShowHome<T>(int level, EventManager beside) where T : HolidayPackManager, new() =>
        Rivals.ShowMap(Math.Max(level, 60), LevelToken.cupRace, count: 0, () =>
        {
            EventSamples.Unlock();
            Fill<T>();
            beside.BeginNow(hours: 30);
        });

    static void Pay() => PlayerDataManager.Instance.inventory.SetUserTotalCash(.99f);

    /// <summary>Begins a holiday and adds four example packs.</summary>
    static void Fill<T>() where T : HolidayPackManager, new()
    {
        EventGate.Open();
        var packs = RunningGame.Get<T>();
        packs.BeginNow(hours: 53);
        packs.Offers = [.. Enumerable.Range(1, 4).Select(static size => new ShopProductInfo(
            Products.FirstHolidayPack + size - 1,
            Goods.OfEach(boosters: size, coins: 250 * size * size, lifeMinutes: 720 * size)))];
    }
}

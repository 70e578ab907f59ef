using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Map;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

sealed class SnowmanSamples : Samples
{
    static SnowmanManager Snowman => SnowmanManager.Instance;

    public SnowmanSamples()
    {
        Window<SnowmanActivityWindow>(static window => window.Setup(static () => { }), before: static () => Begin(wins: 40));
        Window<SnowmanActivityWindow>(look: "Heap", before: static () => Begin(wins: 1));
        Window<SnowmanActivityWindow>(look: "Prize", before: static () => Begin(wins: 33, claims: 3));
        Window<SnowmanActivityWindow>(look: "LastPrize", before: static () => Begin(wins: 198, claims: 9));
        Window<SnowmanActivityWindow>(look: "Done", before: static () => Begin(wins: 198));
        Window<Snowman2021Window>(static window => window.Setup(static () => { }), before: static () => BeginTree(stage: 2, collected: 310));
        Window<Snowman2021Window>(look: "Prize", before: static () => BeginTree(stage: 4, collected: 800));
        Window<Snowman2021Window>(static window => window.OfferBonus(Snowman2021Manager.Instance.ClaimStagePrize()), "Double", static () => BeginTree(stage: 4, collected: 800));
        Window<Snowman2021Window>(look: "Tomorrow", before: static () =>
        {
            BeginTree(stage: 1, collected: 50);
            Snowman2021Manager.Instance.ClaimStagePrize();
        });
        Scene("Snowman", static level =>
        {
            Rivals.ShowMap(Math.Max(level, 60), LevelToken.cupRace, count: 0, static () => Begin(wins: 198, claims: 9));
            RunningGame.Current.Screen.After(.1f, static () =>
            {
                LevelMapLoaded.Instance?.FinishChainStay();
                PanelHelper.ShowPanel<SnowmanActivityWindow>(static window => window.Setup(PlayLevel.Open));
            });
        });
        Scene("SnowmanPack", static wins =>
        {
            Begin(wins);
            RunningGame.Current.Screen.Add(new Backdrop("map/page"), new Node { Wide = true, Tall = true, Pad = new(0, 0, 0, 300) }.With(new SnowmanPackWidget().In(Bottom)));
        });
        Scene("SnowmanSwitch", static wins =>
        {
            Begin(wins);
            RunningGame.Current.Screen.Add(new Backdrop("snowman/yard"), new SnowmanSwitch(new Actor("pip", larger: 2), new Actor("snowman", 300, 300)));
        });
    }

    /// <summary>So many levels won, and each present taken that they bring, or only some.</summary>
    static void Begin(int wins, int claims = 10)
    {
        EventSamples.Unlock();
        EventGate.Open();
        Snowman.BeginNow(days: 5);
        for (var i = 0; i < wins; i++) ((IWinsWithLevel)Snowman).OnLevelWon(stars: 3);
        for (var i = 0; i < claims; i++) Snowman.ClaimStagePrize();
    }

    /// <summary>For the cherry tree, in a level that is won.</summary>
    internal static void Collect(int cubes, Action play)
    {
        BeginTree(stage: 0, collected: 180);
        play();
        for (var i = 0; i < cubes; i++) ((IHearsBoard)Snowman2021Manager.Instance).OnCleared(EItemType.cube, EColorType.green, 0, 0);
    }

    /// <summary>A cherry tree on any day.</summary>
    static void BeginTree(int stage, int collected)
    {
        EventSamples.Unlock();
        EventGate.Open();
        Snowman2021Manager.Instance.BeginNow(days: 5);
        var store = RunningGame.Current.Store;
        store.Set("veko_KeyCurStage_Sakura20220302", stage);
        store.Set("veko_KeyProgressInCurStage_Snowman2021Manager", collected);
        store.Set("veko_KeyCompletedTime_Snowman2021Manager", Clock.Now);
    }
}

using Cubegrove.Game.Board;
namespace Cubegrove.Game.Events;

sealed class CherryTreeSamples : Samples
{
    static Snowman2021Manager Tree => Snowman2021Manager.Instance;

    public CherryTreeSamples()
    {
        Window<Snowman2021Window>(static window => window.Setup(static () => { }), before: static () => Begin(stage: 2, collected: 310));
        Window<Snowman2021Window>(variant: "Prize", before: static () => Begin(stage: 4, collected: 800));
        Window<Snowman2021Window>(
            static window => window.OfferBonus(Tree.ClaimStagePrize()), "Double", static () => Begin(stage: 4, collected: 800));
        Window<Snowman2021Window>(variant: "Tomorrow", before: static () =>
        {
            Begin(stage: 1, collected: 50);
            Tree.ClaimStagePrize();
        });
    }

    /// <summary>Prepares the window of a won level that has brought green cubes for the event.</summary>
    /// <param name="prepareLevel">Prepares the won level.</param>
    internal static void Collect(int cubes, Action prepareLevel)
    {
        Begin(stage: 0, collected: 180);
        prepareLevel();
        for (var i = 0; i < cubes; i++) ((IBoardListener)Tree).OnCleared(EItemType.cube, EColorType.green, 0, 0);
    }

    /// <summary>Unlocks the event and starts it, whatever day it is.</summary>
    static void Begin(int stage, int collected)
    {
        EventSamples.Unlock();
        EventGate.Open();
        Tree.BeginNow(days: 5);
        var store = RunningGame.Current.Store;
        store.Set("veko_KeyCurStage_Sakura20220302", stage);
        store.Set("veko_KeyProgressInCurStage_Snowman2021Manager", collected);
        store.Set("veko_KeyCompletedTime_Snowman2021Manager", Clock.Now);
    }
}

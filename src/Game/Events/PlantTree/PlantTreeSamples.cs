namespace Cubegrove.Game.Events;

sealed class PlantTreeSamples : Samples
{
    static PlantTreeManager Tree => PlantTreeManager.Instance;

    public PlantTreeSamples()
    {
        for (var stage = 0; stage <= PlantTreeManager.LastStage; stage++)
        {
            var shown = stage;
            var look = stage == 0 ? "" : $"Stage{stage}";
            Window<PlantTreeWindow>(static window => window.Setup(static () => { }), look, () => Begin(shown, wins: 3));
        }
        Window<PlantTreeWindow>(static window => window.Setup(static () => { }), "Grows", static () => Begin(stage: 2, wins: 5));
        Window<PlantTreeWindow>(static window => window.Setup(static () => { }), "GrowsUp", static () => Begin(stage: 5, wins: 5));
        Window<PlantTreeDetailWindow>(before: static () => Begin(stage: 1, wins: 0));
        Scene("PlantTree", static level =>
            Rivals.ShowMap(Math.Max(level, 60), LevelToken.cupRace, count: 0, static () => Begin(stage: 4, wins: 3)));
    }

    /// <summary>Starts the event now, with a tree at a stage and a number of levels won today.</summary>
    public static void Begin(int stage, int wins)
    {
        EventSamples.Unlock();
        EventGate.Open();
        Tree.BeginNow(days: 5);
        Tree.ResetDaily();
        for (var day = 0; day < stage; day++)
        {
            Win(PlantTreeManager.LevelsForWater);
            Tree.GrowUp();
            // as on the next day
            RunningGame.Current.Store.Set("veko_KeyHasGrowUp_PlantTreeManager", 0);
            RunningGame.Current.Store.Set("veko_KeyLevelProgress_PlantTreeManager", 0);
        }
        Win(wins);
    }

    static void Win(int levels)
    {
        for (var i = 0; i < levels; i++) ((ILevelWonListener)Tree).OnLevelWon(stars: 3);
    }
}

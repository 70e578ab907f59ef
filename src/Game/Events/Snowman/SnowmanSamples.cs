using Cubegrove.Game.Map;
using Cubegrove.Game.Shop;
namespace Cubegrove.Game.Events;

sealed class SnowmanSamples : Samples
{
    static SnowmanManager Snowman => SnowmanManager.Instance;

    public SnowmanSamples()
    {
        Window<SnowmanActivityWindow>(static window => window.Setup(static () => { }), before: static () => Begin(wins: 40));
        Window<SnowmanActivityWindow>(variant: "Heap", before: static () => Begin(wins: 1));
        Window<SnowmanActivityWindow>(variant: "Prize", before: static () => Begin(wins: 33, claims: 3));
        Window<SnowmanActivityWindow>(variant: "LastPrize", before: static () => Begin(wins: 198, claims: 9));
        Window<SnowmanActivityWindow>(variant: "Done", before: static () => Begin(wins: 198));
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
            RunningGame.Current.Screen.Add(
                new Backdrop("map/page"),
                new Node { Wide = true, Tall = true, Pad = new(0, 0, 0, 300) }.With(new SnowmanPackWidget().In(Bottom)));
        });
        Scene("SnowmanSwitch", static wins =>
        {
            Begin(wins);
            RunningGame.Current.Screen.Add(
                new Backdrop("snowman/yard"),
                new SnowmanSwitch(new Actor("pip", larger: 2), new Actor("snowman", 300, 300)));
        });
    }

    /// <summary>Starts the event now, wins levels and claims prizes.</summary>
    /// <param name="claims">Largest number of prizes to claim.</param>
    static void Begin(int wins, int claims = 10)
    {
        EventSamples.Unlock();
        EventGate.Open();
        Snowman.BeginNow(days: 5);
        for (var i = 0; i < wins; i++) ((ILevelWonListener)Snowman).OnLevelWon(stars: 3);
        for (var i = 0; i < claims; i++) Snowman.ClaimStagePrize();
    }
}

using Cubegrove.Game.Map;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Events;

sealed class PassSamples : Samples
{
    static PassManager Pass => PassManager.Instance;

    public PassSamples()
    {
        Window<PassWindow>(before: static () => Begin(tickets: 62, taken: 9));
        Window<PassWindow>(variant: "Golden", before: static () => Begin(tickets: 73, taken: 9, isGolden: true));
        Window<PassWindow>(variant: "Climb", before: static () =>
        {
            Begin(tickets: 62, taken: 11);
            Pass.AddStars(10);
        });
        Window<PassWindow>(variant: "Bank", before: static () =>
        {
            Begin(tickets: 802, taken: 31, isGolden: true);
            Pass.AddStars(5);
        });
        Window<PassWindow>(variant: "Guide", before: static () => Begin(tickets: 0, taken: 0, knowsGuide: false));
        Window<PassBuyWindow>(before: static () => Begin(tickets: 62, taken: 9));
        Window<PassDetailWindow>();
        Window<PassRuleWindow>();
        Window<PassBuyStarWindow>(static window => window.Setup(static () => { }, tickets: 12));
        Scene("Pass", static level => Rivals.ShowMap(level, LevelToken.pass, count: 5, static () => Begin(tickets: 62, taken: 9)));
        Scene("PassEnds", static level =>
        {
            GameStart.SetUpPlayer(level);
            Begin(tickets: 1000, taken: 20, isGolden: true, daysLeft: 0);
            RunningGame.Current.Screen.Add(new MapScene());
        });
    }

    /// <param name="taken">Number of claimed free prizes. Two fewer golden prizes are claimed.</param>
    static void Begin(int tickets, int taken, bool isGolden = false, bool knowsGuide = true, double daysLeft = 12.2)
    {
        if (ProgressManager.Instance.currentLevelIndex < 30) ProgressManager.Instance.UpdateLevelStars(30, 3);
        Pass.Begin(new(Clock.UtcNow.AddDays(-15), Clock.UtcNow.AddDays(daysLeft)));
        Pass.AddStars(tickets);
        Pass.SyncStage();
        if (isGolden) Pass.BuyGoldenPass();
        for (var stage = 0; stage < taken; stage++)
        {
            Pass.Claim(Pass.Free, stage);
            if (stage < taken - 2) Pass.Claim(Pass.Golden, stage);
        }
        if (knowsGuide) Pass.TryBeginGuide();
    }
}

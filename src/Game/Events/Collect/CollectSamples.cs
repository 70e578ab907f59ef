using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Events;

sealed class CollectSamples : Samples
{
    static CollectActivityManager Bells => CollectActivityManager.Instance;
    static ThanksgivingCollectManager Thanksgiving => ThanksgivingCollectManager.Instance;
    static CollectActivityNewYear2023Manager NewYear => CollectActivityNewYear2023Manager.Instance;

    public CollectSamples()
    {
        Window<ClimbTreeWindow>(before: static () => Begin(Bells, hours: 20, own: 7, bells: 180));
        Window<ClimbTreeWindow>(variant: "Prize", before: static () => Begin(Bells, hours: -1, own: 1, bells: 180));
        Window<ClimbTreeWindow>(variant: "Nobody", before: static () =>
        {
            EventSamples.Unlock();
            EventGate.Open();
            Bells.BeginNow(hours: 20);
        });
        Window<CollectActivityWindow>(before: static () => Begin(Bells, hours: 20, own: 3, bells: 40));
        Window<CollectActivityWindow>(variant: "Prize", before: static () => Begin(Bells, hours: -1, own: 2, bells: 650));
        Window<CollectActivityWindow>(
            static window => window.ShowLogIn(), "LoggedOut", static () => Begin(Bells, hours: 20, own: 3, bells: 40));
        Window<ThanksgivingCollectWindow>(before: static () => Begin(Thanksgiving, hours: 20, own: 3, bells: 280));
        Window<ThanksgivingCollectWindow>(variant: "Prize", before: static () => Begin(Thanksgiving, hours: -1, own: 2, bells: 650));
        Window<ChrismasZooWindow>(before: static () => Begin(Bells, hours: 20, own: 7, bells: 180));
        Window<ChrismasZooWindow>(variant: "Prize", before: static () => Begin(Bells, hours: -1, own: 2, bells: 180));
        Window<NewYear2023ZooWindow>(before: static () => Begin(NewYear, hours: 20, own: 3, bells: 180));
        Window<CollectActivityNoticeWindow>();
        Window<CollectActivityNotice_NewYear_2023>();
        Window<ThanksgivingCollectNoticeWindow>();
        Scene("Bells", static level => Rivals.ShowMap(
            Math.Max(level, 60), LevelToken.cupRace, count: 0, static () => Begin(Bells, hours: 20, own: 3, bells: 120)));
    }

    /// <summary>Starts a contest with a ranking of sixty players.</summary>
    /// <param name="hours">Time left; negative for a contest that is over.</param>
    /// <param name="own">Zero-based place of the player.</param>
    static void Begin(ContestManager contest, int hours, int own, int bells)
    {
        EventSamples.Unlock();
        EventGate.Open();
        contest.Begin(new(Clock.Now.AddDays(-1), Clock.Now.AddHours(hours)));
        contest.AddProgress(bells, level: 30);
        var players = Enumerable.Range(0, 60).Select(i => new ActivityRankField($"{i:D32}", "", Math.Max(0, bells + (own - i) * 7), 0));
        foreach (var ranking in Managers.All<IActivityRankingReceiver>()) ranking.MergeServerRanking([.. players], own);
    }
}

using Cubegrove.Game.Backend;
using Cubegrove.Game.Board;
using Cubegrove.Game.LevelFlow;
using Cubegrove.Game.Player;
namespace Cubegrove.Game.Rankings;

sealed class StarsSamples : Samples
{
    static StarCollectActivityManager Tournament => StarCollectActivityManager.Instance;
    static NoviceStarCompetitionManager Novice => NoviceStarCompetitionManager.Instance;

    public StarsSamples()
    {
        Window<StarCollectActivityWindow>(before: static () => Begin(Tournament, hours: 20, own: 8));
        Window<StarCollectActivityWindow>(variant: "Prize", before: static () => Begin(Tournament, hours: -1, own: 1));
        Window<StarCollectActivityWindow>(
            static window => window.ShowLogIn(), "LoggedOut", static () => Begin(Tournament, hours: 20, own: 8));
        Window<StarCollectNoticeWindow>(before: static () => Begin(Tournament, hours: 20, own: null));
        Window<NoviceStarCompetitionWindow>(before: static () => Begin(Novice, hours: 30, own: 3, stars: 14));
        Window<NoviceStarCompetitionWindow>(variant: "Prize", before: static () => Begin(Novice, hours: 30, own: 3, stars: 52));
        Window<NoviceStarMoreStarWindow>(before: static () =>
        {
            GamePlay.mLevelInfo = new() { index = ProgressManager.Instance.currentLevelIndex };
            GamePlay.mGameStatus.score = GamePlay.mGameStatus.targetScore = 1000;
            Begin(Novice, hours: 30, own: 3, stars: 14);
        });
        Window<LevelPreviewWindow>(
            static window => window.SetLevel(ProgressManager.Instance.GetLevelInfo(30)!),
            "RisingStars",
            static () => Begin(Novice, hours: 30, own: 3, stars: 14));
        Window<StarCollectWindow>(static window => window.Show(3, new(0, -300), new(200, 500)));
    }

    /// <summary>
    /// Begins a contest with sixty other players. <paramref name="own"/> is the player's rank; null for a player without stars.
    /// </summary>
    static void Begin(StarContestManager contest, int hours, int? own, int stars = 40)
    {
        EventGate.Open();
        contest.Begin(new(Clock.Now.AddDays(-1), Clock.Now.AddHours(hours)));
        if (own is not { } place) return;
        contest.AddProgress(stars, level: 30);
        List<ActivityRankField> others =
            [.. Enumerable.Range(0, 60).Select(i => new ActivityRankField($"{i:D32}", "", Math.Max(0, stars + (place - i) * 3), 0))];
        StarRankingDataManager.Instance.MergeServerRanking(others, place);
    }
}

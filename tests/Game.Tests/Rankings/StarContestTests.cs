using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Rankings;

public sealed class StarContestTests : IDisposable
{
    readonly MapGame game = new(level: 30, now: "2023-09-09 10:00:30");       // a Saturday

    public StarContestTests() => EventGate.Open();

    public void Dispose() => game.Dispose();

    static StarCollectActivityManager Tournament => StarCollectActivityManager.Instance;
    static NoviceStarCompetitionManager Novice => NoviceStarCompetitionManager.Instance;
    static StarRankingDataManager Stars => StarRankingDataManager.Instance;
    static PlayerInventory Inventory => PlayerDataManager.Instance.inventory;

    /// <summary>Merges a ranking with rivals of these scores, as the server sends it.</summary>
    static void ReceiveRanking(params int[] scores) =>
        Stars.MergeServerRanking([.. scores.Select(static (score, i) => new ActivityRankField($"rival {i}", $"{i}", score, 0))], 0);

    static int[] Shown => [.. Stars.Entries.Select(static entry => entry.shownScore)];

    [Theory]
    [InlineData("2023-09-09 10:00:30", "2023-09-10 23:59:30")]
    [InlineData("2023-09-08 10:00:00", "2023-09-10 23:59:00")]                // a Friday
    [InlineData("2023-09-12 10:00:00", "2023-09-12 23:59:00")]                // a Tuesday
    public void A_tournament_ends_on_the_next_of_its_three_end_days(string begin, string end)
    {
        game.Game.SetClock(begin);
        Tournament.TryStart();
        Assert.Equal(DateTime.Parse(end), Tournament.EndTime);
    }

    [Theory]
    [InlineData(12, 0, 500, 0)]
    [InlineData(12, 4, 0, 3)]
    [InlineData(12, 10, 0, 0)]
    [InlineData(8, 0, 100, 0)]
    [InlineData(3, 0, 0, 1)]
    public void The_prize_depends_on_place_and_number_of_players_and_is_paid_once(int players, int place, int coins, int hammers)
    {
        Tournament.TryStart();
        Tournament.AddProgress(50, level: 30);
        ReceiveRanking([.. Enumerable.Range(0, players - 1).Select(i => i < place ? 100 : 1)]);
        Assert.Equal(place, Tournament.OwnPlace);
        Assert.Equal(new(), Tournament.ClaimPrize());
        game.Game.MoveClock(TimeSpan.FromDays(2));
        var (coinsBefore, hammersBefore) = (Inventory.gold.Value, Inventory.CountOf(PrizeKind.prop_hammer));

        Tournament.ClaimPrize();
        Tournament.ClaimPrize();

        Assert.Equal((coins, hammers), (Inventory.gold - coinsBefore, Inventory.CountOf(PrizeKind.prop_hammer) - hammersBefore));
    }

    /// <summary>Rivals start just above the player, but never show more than their real score.</summary>
    [Fact]
    public void Shown_scores_of_rivals_rise_slowly_and_faster_after_some_hours()
    {
        Tournament.TryStart();
        Tournament.AddProgress(50, level: 30);
        ReceiveRanking(1000, 51, 20);
        Assert.InRange(Shown[0], 51, 54);
        Assert.Equal((51, 20), (Stars.Entries.Single(static entry => entry.score == 51).shownScore, Shown[^1]));
        var before = Stars.Entries.Single(static entry => entry.score == 1000).shownScore;

        game.Game.MoveClock(TimeSpan.FromHours(2.5));
        ReceiveRanking(1000, 51, 20);

        Assert.Contains(Shown[0] - before, (int[])[9, 18, 27]);
    }

    [Fact]
    public void A_saved_ranking_is_loaded_again_and_lists_the_player_once_after_log_in()
    {
        Tournament.TryStart();
        Tournament.AddProgress(50, level: 30);
        ReceiveRanking(60, 40);
        var before = Shown;
        Stars.Load();
        Assert.Equal(before, Shown);

        game.Game.Device.Answers["HasLoginFacebook"] = 1;
        game.Game.Device.Answers["GetSelfFacebookInfo"] = "rival 1|Anna";
        ReceiveRanking(60, 40);

        Assert.Equal(2, Stars.Entries.Count);
        Assert.Equal((50, 1), (Stars.OwnEntry!.score, Stars.MyRank));
    }

    [Theory]
    [InlineData(new byte[] { 255, 255, 255, 127, 9 })]
    [InlineData(new byte[] { 2, 0, 0, 0, 200, 0, 65 })]
    public void Loading_a_damaged_ranking_file_does_not_fail(byte[] file)
    {
        RunningGame.Provided<DataFolder>().Replace("zvq_RankingFileName_StarRankingDataManager", file);
        Stars.Load();
        Assert.InRange(Stars.Entries.Count, 0, 5);
    }

    [Fact]
    public void The_competition_for_new_players_runs_once_and_pays_all_reached_prizes_together()
    {
        Novice.TryStart();
        Tournament.TryStart();
        Assert.Equal((true, false, DateTime.Parse("2023-09-10 23:59:30")), (Novice.IsValid, Tournament.IsValid, Novice.EndTime));
        Novice.StarRate = 5;
        Novice.AddProgress(3, level: 30);
        Novice.AddProgress(3, level: 31);
        Assert.Equal(18, Novice.Progress);
        Novice.AddProgress(77, level: 32);

        Assert.Equal(Goods.Of(coins: 100, hammers: 1, crossRockets: 1, ferrisWheels: 1, lifeMinutes: 30), Novice.ClaimPrize());
        Assert.False(Novice.CanClaimPrize);

        game.Game.MoveClock(TimeSpan.FromDays(2));
        Novice.Renew();
        Assert.False(Novice.IsValid);
    }

    /// <summary>The upgrade costs 80 coins, and a second tap costs nothing.</summary>
    [Theory]
    [InlineData(80, 0, 5)]
    [InlineData(79, 79, 1)]
    public void A_higher_star_rate_is_paid_for_once(int coins, int left, int rate)
    {
        Novice.TryStart();
        Inventory.SetGold(coins);
        var window = game.Game.Open<NoviceStarMoreStarWindow>(steps: 30);
        Assert.Empty(window.Visible<NoviceStarListWidget>());          // no ranking has arrived from a server
        var buy = window.Visible<CoinButton>().Single();

        game.Game.Tap(buy);
        game.Game.Tap(buy);

        Assert.Equal((left, rate), (Inventory.gold.Value, Novice.StarRate));
    }

    [Fact]
    public void Won_stars_count_at_the_bought_rate_even_if_the_program_ends_before_they_are_granted()
    {
        Novice.TryStart();
        Novice.StarRate = 5;
        game.Game.Level("r b g y\ny g b r");
        PendingWin.Instance.Save(ProgressManager.Instance.levels[30]);

        using var next = TestGame.Start(now: "2023-09-09 10:01:00", store: game.Game.Running.Store);
        EventGate.Open();
        ProgressManager.Instance.UpdateLevelStars(29, 3);
        PendingWin.Instance.Grant();

        Assert.Equal(3 * 5, Novice.Progress);
    }
}

using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Events;

public sealed class BellContestTests : FlowTests
{
    const int Level = 30;

    static CollectActivityManager Bells => CollectActivityManager.Instance;
    static BellRankingDataManager Ranking => BellRankingDataManager.Instance;

    public BellContestTests() => EventGate.Open();

    /// <summary>Starts the contest at noon on 10 September 2023.</summary>
    void Begin(int bells = 0)
    {
        Progress.UpdateLevelStars(Level - 1, 3);
        Bells.TryStart();
        if (bells > 0) Bells.AddProgress(bells);
    }

    /// <summary>Merges a ranking as the server sends it.</summary>
    /// <param name="own">Zero-based place of the player.</param>
    static void ReceiveRanking(int players, int own) =>
        Ranking.MergeServerRanking(MakeRivals(players - 1, i => Bells.Progress + (i < own ? 9 : -9)), own);

    static List<ActivityRankField> MakeRivals(int count, Func<int, int> score) =>
        [.. Enumerable.Range(0, count).Select(i => new ActivityRankField($"rival {i}", $"{i}", score(i), 0))];

    // ---- period

    [Theory]
    [InlineData("2023-09-08 00:00:00", null)]
    [InlineData("2023-09-08 00:00:01", "2023-09-10 23:59:59")]
    [InlineData("2023-09-10 23:59:59", null)]
    [InlineData("2023-09-16 12:00:00", "2023-09-17 23:59:59")]
    [InlineData("2023-09-18 12:00:00", null)]
    public void The_contest_runs_only_on_its_dates(string now, string? end)
    {
        game.SetClock(now);
        Begin();
        Assert.Equal(end, Bells.IsValid ? $"{Bells.EndTime:yyyy-MM-dd HH:mm:ss}" : null);
    }

    [Fact]
    public void Only_one_bell_contest_runs_at_a_time()
    {
        CollectActivityNewYear2023Manager.Instance.BeginNow(days: 1);
        Begin();
        StarCollectActivityManager.Instance.TryStart();
        Assert.False(Bells.IsValid || StarCollectActivityManager.Instance.IsValid);
    }

    // ---- bells in levels

    /// <summary>Two of the six cubes have a bell.</summary>
    [Theory]
    [InlineData(Level, true, 2)]
    [InlineData(Level, false, 0)]
    [InlineData(Level - 1, true, 0)]                         // won before
    public void Bells_count_only_when_the_newest_level_is_won(int level, bool isWon, int bells)
    {
        Begin();
        StartLevel(level, "r r r\nr r r");
        PanelHelper.ShowPanel<AchievementTipWindow>();
        game.Piece(0, 0)!.hasBell = game.Piece(2, 1)!.hasBell = true;
        game.Status.runState = GameRunState.running;
        game.Tap(0, 0);
        game.Step(2);
        Assert.Equal(level == Level ? 2 : 0, Texts(AchievementTipWindow.Instance!).Count(static text => text == "+1"));
        Assert.Equal(0, Bells.Progress);

        if (isWon) Open<VictoryWindow>();
        game.Screen.Clear();
        StartLevel(Level + 1);                               // this level has no bells
        Open<VictoryWindow>();
        Assert.Equal(bells, Bells.Progress);
    }

    // ---- prizes

    [Fact]
    public void All_rows_slide_in_when_the_window_opens()
    {
        Begin();
        ReceiveRanking(players: 20, own: 4);
        var window = Open<CollectActivityWindow>();
        game.Step();
        var rows = window.Visible<RankingElement>().ToList();
        Assert.NotEmpty(rows);
        Assert.All(rows, static row => Assert.NotEqual(default, row.Position));
    }

    [Fact]
    public void ClaimPrize_gives_all_reached_prizes_at_once_and_only_once()
    {
        Begin(bells: 600);
        var (hammers, all) = (inventory.hammerNum.Value, Goods.Of(lifeMinutes: 90, rocketMinutes: 30, hammers: 1));
        Assert.Equal(all, Bells.ClaimPrize());
        Assert.Equal(new(), Bells.ClaimPrize());
        Assert.Equal((hammers + 1, 90), (inventory.hammerNum.Value, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft()));
    }

    /// <summary>The next contest begins at once, with no bells.</summary>
    [Theory]
    [InlineData(3, 0, 0, 1)]
    [InlineData(12, 0, 1000, 0)]
    [InlineData(12, 4, 0, 3)]
    public void The_prize_for_the_ranking_is_paid_after_the_end(int players, int own, int coins, int hammers)
    {
        Begin(bells: 20);
        ReceiveRanking(players, own);
        Assert.False(Bells.CanClaimPrize);
        game.MoveClock(TimeSpan.FromDays(1));
        Bells.TryStart();
        Assert.True(Bells.CanClaimPrize);
        Assert.Equal(Goods.Of(coins: coins, hammers: hammers), Bells.ClaimPlacePrize());
        Assert.Equal((true, 0, 12), (Bells.IsValid, Bells.Progress, Bells.EndTime.Day));
        Assert.Empty(Ranking.Entries);
        Bells.AddProgress(1);                                // no ranking has arrived for the new contest
        Assert.Null(Ranking.MyRank);
    }

    /// <summary>With few participants even the last place wins a prize.</summary>
    [Fact]
    public void A_ranked_player_without_bells_gets_the_prize_after_a_restart()
    {
        Begin();
        ReceiveRanking(players: 1, own: 0);
        game.MoveClock(TimeSpan.FromDays(1));
        using var again = TestGame.Start(now: "2023-09-11 12:00", store: game.Running.Store, files: RunningGame.Provided<DataFolder>());
        EventGate.Open();
        Managers.Start();
        Assert.Equal((true, Goods.Of(hammers: 1)), (Bells.IsValid, Bells.ClaimPrize()));
    }

    // ---- November contest

    static ThanksgivingCollectManager November => ThanksgivingCollectManager.Instance;
    static ThanksgivingCollectDataManager NovemberRanking => ThanksgivingCollectDataManager.Instance;

    static int[] Shown => [.. NovemberRanking.Entries.Select(static entry => entry.shownScore)];

    void BeginNovember(int bells)
    {
        game.SetClock(new DateTime(2020, 11, 20, 0, 0, 1));
        November.TryStart();
        November.AddProgress(bells, Level);
    }

    /// <summary>Only the first ten places win a prize, whatever the number of participants.</summary>
    [Theory]
    [InlineData(2, 0, 1000, 0)]
    [InlineData(14, 9, 0, 3)]
    [InlineData(14, 12, 0, 0)]
    public void The_November_contest_has_its_own_prizes(int players, int own, int coins, int hammers)
    {
        BeginNovember(bells: 650);
        var presents = Goods.Of(coins: 175, rockets: 3, hammers: 2, crossRockets: 1);
        Assert.Equal((presents, new()), (November.ClaimPrize(), November.ClaimPrize()));
        NovemberRanking.MergeServerRanking(MakeRivals(players - 1, i => i < own ? 900 : 100), own);

        game.SetClock(new DateTime(2020, 11, 22, 23, 59, 59));
        Assert.Equal(Goods.Of(coins: coins, hammers: hammers), November.ClaimPrize());
        November.CheckExpire();
        Assert.False(November.IsValid);
    }

    /// <summary>
    /// The first answer shows rivals just ahead of the player.
    /// Three hours later they have moved on, but never beyond their real score.
    /// </summary>
    [Fact]
    public void Shown_scores_of_rivals_rise_slowly_up_to_the_real_ones()
    {
        BeginNovember(bells: 120);
        Dice.Game.Load(new double[11]);
        ReceiveRanking();
        Assert.Equal([124, 123, 123, 123, 123, 122, 122, 122, 122, 122, 121, 120], Shown);

        game.MoveClock(TimeSpan.FromHours(3));
        Dice.Game.Load([.. Enumerable.Repeat(.99, 11)]);
        ReceiveRanking();
        Assert.Equal([157, 156, 156, 156, 156, 155, 155, 155, 155, 155, 154, 120], Shown);

        November.AddProgress(35, Level);
        Assert.Equal((155, 11), (NovemberRanking.OwnEntry!.shownScore, NovemberRanking.MyRank));     // their real score is higher
        for (var day = 0; day < 50; day++)
        {
            game.MoveClock(TimeSpan.FromHours(20));
            ReceiveRanking();
        }
        Assert.Equal((1000, 1000), (Shown[0], Shown[10]));

        static void ReceiveRanking() => NovemberRanking.MergeServerRanking(MakeRivals(11, static _ => 1000), 11);
    }

    // ---- windows

    /// <summary>The tree window ignores the progress prizes, which are claimed in the meadow window.</summary>
    [Fact]
    public void A_window_with_a_waiting_prize_closes_only_by_claiming_it()
    {
        Begin(bells: 60);
        ReceiveRanking(players: 12, own: 2);
        game.Screen.Add(new PanelHelper());
        Leave(Open<ClimbTreeWindow>(), canLeave: true);

        var meadow = Open<CollectActivityWindow>();
        Leave(meadow, canLeave: false);
        Assert.Contains("60/600", Texts(meadow));
        Tap(meadow, "Claim");
        Assert.Equal(30, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft());

        game.MoveClock(TimeSpan.FromDays(1));
        var (tree, coins) = (Open<ClimbTreeWindow>(), inventory.gold.Value);
        Leave(tree, canLeave: false);
        Tap(tree, "Claim");
        Assert.Equal(coins + 250, inventory.gold);

        void Leave(WindowBase window, bool canLeave)
        {
            game.Step(90);
            window.OnEscape();
            game.Step(30);
            Assert.Equal(canLeave, !window.Shown);
        }
    }

    [Fact]
    public void A_prize_can_be_claimed_when_the_contest_ends_while_its_window_is_open()
    {
        Begin(bells: 60);
        ReceiveRanking(players: 12, own: 0);
        game.SetClock(Bells.EndTime.AddSeconds(-9));
        var (tree, coins) = (Open<ClimbTreeWindow>(), inventory.gold.Value);
        Wait(12);
        Tap(tree, "Claim");
        Assert.Equal(coins + 1000, inventory.gold);
    }

    [Fact]
    public void The_home_entry_opens_the_notice_first_and_the_tree_after_some_progress()
    {
        Begin();
        game.Screen.Add(new PanelHelper());
        var entry = (IHomeEntrySource)Bells;
        entry.OnTapped();
        Assert.Contains("CollectActivityNoticeWindow", game.Windows);
        Bells.AddProgress(1);
        entry.OnTapped();
        Assert.Contains("ClimbTreeWindow", game.Windows);
    }
}

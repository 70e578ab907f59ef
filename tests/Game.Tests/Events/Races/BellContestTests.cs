using Cubegrove.Game.Backend;
using Cubegrove.Game.Rankings;
namespace Cubegrove.Game.Tests.Events;

public sealed class BellContestTests : FlowTests
{
    const int Level = 30;

    static CollectActivityManager Bells => CollectActivityManager.Instance;
    static BellRankingDataManager Ranking => BellRankingDataManager.Instance;

    public BellContestTests() => EventGate.Open();

    /// <summary>It is the tenth of September, noon.</summary>
    void Begin(int bells = 0)
    {
        Progress.UpdateLevelStars(Level - 1, 3);
        Bells.TryStart();
        if (bells > 0) Bells.AddProgress(bells);
    }

    /// <summary>The player is among them.</summary>
    static void Answer(int players, int own) =>
        Ranking.MergeServerRanking([.. Enumerable.Range(0, players - 1).Select(i => new ActivityRankField($"rival {i}", $"{i}", Bells.Progress + (i < own ? 9 : -9), 0))], own);

    // ---- when

    [Theory]
    [InlineData("2023-09-08 00:00:00", null)]
    [InlineData("2023-09-08 00:00:01", "2023-09-10 23:59:59")]
    [InlineData("2023-09-10 23:59:59", null)]
    [InlineData("2023-09-16 12:00:00", "2023-09-17 23:59:59")]
    [InlineData("2023-09-18 12:00:00", null)]
    public void It_runs_on_its_dates_between_their_ends(string now, string? end)
    {
        game.Sleep(DateTime.Parse(now) - Clock.Now);
        Begin();
        Assert.Equal(end, Bells.IsValid ? $"{Bells.EndTime:yyyy-MM-dd HH:mm:ss}" : null);
    }

    [Fact]
    public void Only_one_contest_has_the_bells()
    {
        CollectActivityNewYear2023Manager.Instance.BeginNow(days: 1);
        Begin();
        StarCollectActivityManager.Instance.TryStart();
        Assert.False(Bells.IsValid || StarCollectActivityManager.Instance.IsValid);
    }

    // ---- bells in levels

    /// <summary>Two of six cubes carry one.</summary>
    [Theory]
    [InlineData(Level, true, 2)]
    [InlineData(Level, false, 0)]
    [InlineData(Level - 1, true, 0)]                             // was won before
    public void Bells_of_the_newest_level_belong_to_who_wins_it(int level, bool isWon, int bells)
    {
        Begin();
        Play(level, "r r r\nr r r");
        PanelHelper.ShowPanel<AchievementTipWindow>();
        game.Piece(0, 0)!.hasBell = game.Piece(2, 1)!.hasBell = true;
        game.Status.runState = GameRunState.running;
        game.Tap(0, 0);
        game.Step(2);
        Assert.Equal(level == Level ? 2 : 0, Texts(AchievementTipWindow.Instance!).Count(static text => text == "+1"));
        Assert.Equal(0, Bells.Progress);

        if (isWon) Open<VictoryWindow>();
        game.Screen.Clear();
        Play(Level + 1);                                         // has none
        Open<VictoryWindow>();
        Assert.Equal(bells, Bells.Progress);
    }

    // ---- prizes

    [Fact]
    public void Presents_on_the_way_come_together_and_once()
    {
        Begin(bells: 600);
        var (hammers, all) = (inventory.hammerNum.Value, Goods.Of(lifeMinutes: 90, rocketMinutes: 30, hammers: 1));
        Assert.Equal(all, Bells.ClaimPrize());
        Assert.Equal(new(), Bells.ClaimPrize());
        Assert.Equal((hammers + 1, 90), (inventory.hammerNum.Value, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft()));
    }

    /// <summary>The next dates begin at once, with no bells.</summary>
    [Theory]
    [InlineData(3, 0, 0, 1)]
    [InlineData(12, 0, 1000, 0)]
    [InlineData(12, 4, 0, 3)]
    public void The_place_is_paid_at_the_end(int players, int own, int coins, int hammers)
    {
        Begin(bells: 20);
        Answer(players, own);
        Assert.False(Bells.CanClaimPrize);
        game.Sleep(TimeSpan.FromDays(1));
        Bells.TryStart();
        Assert.True(Bells.CanClaimPrize);
        Assert.Equal(Goods.Of(coins: coins, hammers: hammers), Bells.ClaimPlacePrize());
        Assert.Equal((true, 0, 12), (Bells.IsValid, Bells.Progress, Bells.EndTime.Day));
        Assert.Empty(Ranking.Entries);
        Bells.AddProgress(1);                                    // nobody has told a ranking yet
        Assert.Null(Ranking.MyRank);
    }

    /// <summary>Few may take part, and then the last place is one of the best.</summary>
    [Fact]
    public void A_place_without_bells_is_still_paid_after_a_new_start_of_the_game()
    {
        Begin();
        Answer(players: 1, own: 0);
        game.Sleep(TimeSpan.FromDays(1));
        using var again = TestGame.Start(now: "2023-09-11 12:00", store: game.Running.Store, files: RunningGame.Provided<DataFolder>());
        EventGate.Open();
        Managers.Start();
        Assert.Equal((true, Goods.Of(hammers: 1)), (Bells.IsValid, Bells.ClaimPrize()));
    }

    // ---- in November

    static ThanksgivingCollectManager November => ThanksgivingCollectManager.Instance;
    static ThanksgivingCollectDataManager NovemberRanking => ThanksgivingCollectDataManager.Instance;

    static int[] Shown => [.. NovemberRanking.Entries.Select(static entry => entry.shownScore)];

    void BeginNovember(int bells)
    {
        game.Sleep(new DateTime(2020, 11, 20, 0, 0, 1) - Clock.Now);
        November.TryStart();
        November.AddProgress(bells, Level);
    }

    /// <summary>Only the best ten places are worth something, however few take part.</summary>
    [Theory]
    [InlineData(2, 0, 1000, 0)]
    [InlineData(14, 9, 0, 3)]
    [InlineData(14, 12, 0, 0)]
    public void November_pays_presents_and_places_of_its_own(int players, int own, int coins, int hammers)
    {
        BeginNovember(bells: 650);
        var presents = Goods.Of(coins: 175, rockets: 3, hammers: 2, crossRockets: 1);
        Assert.Equal((presents, new()), (November.ClaimPrize(), November.ClaimPrize()));
        NovemberRanking.MergeServerRanking([.. Enumerable.Range(0, players - 1).Select(i => new ActivityRankField($"rival {i}", $"{i}", i < own ? 900 : 100, 0))], own);

        game.Sleep(new DateTime(2020, 11, 22, 23, 59, 59) - Clock.Now);
        Assert.Equal(Goods.Of(coins: coins, hammers: hammers), November.ClaimPrize());
        November.CheckExpire();
        Assert.False(November.IsValid);
    }

    /// <summary>The first answer shows them just ahead of the player. Three hours later they have come on, but never beyond what they really have.</summary>
    [Fact]
    public void Rivals_creep_away_from_the_player()
    {
        BeginNovember(bells: 120);
        Dice.Game.Load(new double[11]);
        Answer();
        Assert.Equal([124, 123, 123, 123, 123, 122, 122, 122, 122, 122, 121, 120], Shown);

        game.Sleep(TimeSpan.FromHours(3));
        Dice.Game.Load([.. Enumerable.Repeat(.99, 11)]);
        Answer();
        Assert.Equal([157, 156, 156, 156, 156, 155, 155, 155, 155, 155, 154, 120], Shown);

        November.AddProgress(35, Level);
        Assert.Equal((155, 11), (NovemberRanking.OwnEntry!.shownScore, NovemberRanking.MyRank));     // they really have more
        for (var day = 0; day < 50; day++)
        {
            game.Sleep(TimeSpan.FromHours(20));
            Answer();
        }
        Assert.Equal((1000, 1000), (Shown[0], Shown[10]));

        static void Answer() => NovemberRanking.MergeServerRanking([.. Enumerable.Range(0, 11).Select(static i => new ActivityRankField($"rival {i}", $"{i}", 1000, 0))], 11);
    }

    // ---- windows

    /// <summary>The tree says nothing of the presents on the way: they wait in the meadow.</summary>
    [Fact]
    public void Where_a_prize_waits_taking_it_is_the_only_way_out()
    {
        Begin(bells: 60);
        Answer(players: 12, own: 2);
        game.Screen.Add(new PanelHelper());
        Leave(Open<ClimbTreeWindow>(), canLeave: true);

        var meadow = Open<CollectActivityWindow>();
        Leave(meadow, canLeave: false);
        Assert.Contains("60/600", Texts(meadow));
        Tap(meadow, "Claim");
        Assert.Equal(30, PlayerDataManager.Instance.GetInfiniteLifeMinutesLeft());

        game.Sleep(TimeSpan.FromDays(1));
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
    public void A_prize_can_be_taken_when_the_time_runs_out_before_the_players_eyes()
    {
        Begin(bells: 60);
        Answer(players: 12, own: 0);
        game.Sleep(Bells.EndTime.AddSeconds(-9) - Clock.Now);
        var (tree, coins) = (Open<ClimbTreeWindow>(), inventory.gold.Value);
        Wait(12);
        Tap(tree, "Claim");
        Assert.Equal(coins + 1000, inventory.gold);
    }

    [Fact]
    public void Its_place_on_the_home_screen_leads_to_the_notice_and_later_up_the_tree()
    {
        Begin();
        game.Screen.Add(new PanelHelper());
        var entry = (IStandsOnHome)Bells;
        entry.OnTapped();
        Assert.Contains("CollectActivityNoticeWindow", game.Windows);
        Bells.AddProgress(1);
        entry.OnTapped();
        Assert.Contains("ClimbTreeWindow", game.Windows);
    }
}
